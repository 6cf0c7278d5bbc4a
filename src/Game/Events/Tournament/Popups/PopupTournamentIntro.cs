using Engine;
using Nimbril;
using Pellwright;

public interface IPopupIntroTournament : IPopup;

/// <summary>The poster that comes before the start of a holiday race.</summary>
[Popup(typeof(IPopupIntroTournament))]
public sealed class PopupTournamentIntro : BasePopupHasTitle, IPopupIntroTournament
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 790);
        panel.TournamentBanner(556);
        panel.Ribbon();
        panel.CloseButton();
        panel.Rays();
        panel.RectChild("Picture").TournamentImage("podium").Sized(260, 260).Anchored(Anchor.Top, 0, -228);
        panel.RectChild("Description").Sized(510, 110).Anchored(Anchor.Bottom, 0, 180)
            .Text(TextID.tournament_description, 32, PopupBuilding.Ink);
        panel.Button("ContinueButton", ColorType.Green, TextID.Text_Tap_to_continue, () => ClosePopup(), 42).Sized(450, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public override void OnOpenPopup() => SetTitle(Manager.TournamentName);

    public override void Exhibit() => TournamentBuilding.Exhibit(() => OpenPopup());
}
