using Engine;
using Nimbril;
using Pellwright;

public interface IPopupTournamentInfo : IPopup;

/// <summary>Explains the tournament in three pictures.</summary>
[Popup(typeof(IPopupTournamentInfo))]
public sealed class PopupTournamentInfo : BasePopup, IPopupTournamentInfo
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 820);
        panel.Ribbon(TextID.Title_How_To_Play);
        panel.CloseButton();
        panel.StepRow(0, TextID.text_beat_level, out _).TournamentImage("racer-1");
        panel.StepRow(1, TextID.collect_items, out _).TournamentImage("point");
        panel.StepRow(2, TextID.tournament_description, out _).TournamentImage("podium");
        panel.RivalsNote(172);
        panel.Button("ContinueButton", ColorType.Green, TextID.Text_Tap_to_continue, () => ClosePopup(), 42).Sized(450, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public override void Exhibit() => TournamentBuilding.Exhibit(() => OpenPopup());
}
