using Engine;
using Nimbril;
using Pellwright;

public interface IConfirmRestart : IQuestion;

/// <summary>Asks whether the player really wants to give up the level.</summary>
[Popup(typeof(IConfirmRestart))]
public sealed class ConfirmRestart : QuestionPopup, IConfirmRestart
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 410);
        BuildQuestion(panel, ColorType.Red);
        panel.Warden(CharacterAnimation.Sad);
        var icon = NegativeButton.RectChild("Cost").Image("icons/icon-heart").Sized(72, 72).Anchored(Anchor.TopLeft, -22, 26).Turned(10);
        var number = icon.RectChild("Number").Stretched(6, 0, 6, 6).Text("", 30, UIFactory.GetTextMeshMaterial(ColorType.Red));
        popup.With<SetCostIcon>(cost => (cost.Icon, cost.Text) = (icon, number));
    }

    public override void Exhibit()
        => PanelHelper.ShowConfirmRestart(TextID.Text_Content_Restart, null, null, null)?.GetComponent<ISetCostIcon>()
            ?.OnSetIcon(null, 1, "-{0}");
}
