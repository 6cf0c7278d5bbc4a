using Engine;
using Nimbril;
using Pellwright;
using Pellwright.Server;

public interface IPopupStartTournament : IPopup;

/// <summary>A tournament begins. Says how many points it takes to join.</summary>
[Popup(typeof(IPopupStartTournament))]
public sealed class PopupStartTournament : BasePopupHasTitle, IPopupStartTournament
{
    private GameObject _description = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 690);
        panel.TournamentBanner(556).TournamentCountdown();
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        panel.Rays();
        var row = panel.RectChild("Task").Image("ui/panel-inset").Sized(530, 190).Anchored(Anchor.Top, 0, -272);
        row.RectChild("Picture").TournamentImage("point").Sized(140, 140).Anchored(Anchor.Left, 22);
        _description = row.RectChild("Description").Stretched(178, 12, 18, 12).Text("", 31, PopupBuilding.Ink, Anchor.Left);
        panel.RivalsNote(180);
        panel.Button("ContinueButton", ColorType.Green, TextID.Continue, () => ClosePopup(), 48).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 48).OnEnter();
    }

    public override void OnOpenPopup()
    {
        SetTitle(Manager.TournamentName);
        SetText(_description, TextID.start_tournament_description, ServerHelper.TournamentJoinPoints);
    }

    public override void Exhibit() => TournamentBuilding.Exhibit(() => OpenPopup());
}
