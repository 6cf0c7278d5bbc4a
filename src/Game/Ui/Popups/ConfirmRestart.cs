/*
 * A question whose negative button is red and carries a cost; texts, answers and opening come from
 * QuestionPopup.
 */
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
        // Only after BuildQuestion, which creates the button.
        NegativeButton.WithCost();
    }

    /// <summary>
    /// The cost is set after showing, because OnShowPopup of a question clears it.
    /// </summary>
    public override void Exhibit()
        => PanelHelper.ShowConfirmRestart(TextID.Text_Content_Restart, null, null, null)?.GetComponent<ISetCostIcon>()
            ?.OnSetIcon(null, 1, "-{0}");
}
