using Engine;
using Nimbril;
using Pellwright;

public interface IPopupTournamentEnded : IPopup
{
    void OnShow(int rank, Callback? onClose);
}

/// <summary>Tells the player his final rank, with fireworks for a place on the podium.</summary>
[Popup(typeof(IPopupTournamentEnded))]
public sealed class PopupTournamentEnded : BasePopupHasTitle, IPopupTournamentEnded
{
    private const int PodiumPlaces = 3;

    private SetCharacter _warden = null!;
    private GameObject _textRank = null!;
    private GameObject _textResult = null!;
    private bool _isOnPodium;

    protected override AudioClip? OpenPopupSound => SoundFactory.UnlockZone;

    /// <summary>Only English has endings; the other languages say "place 3".</summary>
    public static string GetOrdinal(int rank) => TextManager.CurrentLanguage == LanguageType.English ? rank + GetEnding(rank) : $"{rank}";

    private static string GetEnding(int rank) => rank % 100 is >= 11 and <= 13 ? "th" : (rank % 10) switch
    {
        1 => "st",
        2 => "nd",
        3 => "rd",
        _ => "th",
    };

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 690);
        panel.RectChild("Glow").Image("ui/glow").Sized(420, 420).Anchored(Anchor.Top, 0, -30).With<Spinner>(static glow => glow.Speed = 15);
        _textRank = panel.RectChild("Wreath").TournamentImage("wreath").Sized(340, 340).Anchored(Anchor.Top, 0, -68)
            .RectChild("Rank").Sized(136, 90).Anchored(Anchor.Center, 0, 8).Number(66, ColorType.Non);
        panel.Ribbon();
        panel.CloseButton();
        _warden = panel.Warden(CharacterAnimation.Happy).GetComponentInChildren<SetCharacter>(includeInactive: true)!;
        panel.Rays();
        _textResult = panel.RectChild("Result").Sized(500, 100).Anchored(Anchor.Bottom, 0, 176).Text("", 34, PopupBuilding.Ink);
        panel.Button("ContinueButton", ColorType.Green, TextID.Continue, () => ClosePopup(), 48).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 48).OnEnter();
    }

    public void OnShow(int rank, Callback? onClose)
    {
        _isOnPodium = rank is >= 1 and <= PodiumPlaces;
        SetTitle(Manager.TournamentName);
        var place = GetOrdinal(rank);
        SetText(_textRank, place);
        SetText(_textResult, TextID.end_tournament_description, place);
        OpenPopup(onClose);
    }

    public override void OnOpenComplete()
    {
        _warden.SetCharacterStatus(_warden.transform.Parent!, _isOnPodium ? CharacterAnimation.Win : CharacterAnimation.Happy);
        if (!_isOnPodium)
            return;
        PanelHelper.GetInstance<EffectFirework>();
        PlaySound(SoundFactory.FireworkStart);
    }

    public override void Exhibit() => TournamentBuilding.Exhibit(() => OnShow(2, null));
}
