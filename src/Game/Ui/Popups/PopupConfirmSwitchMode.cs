using Engine;
using Nimbril;
using Pellwright;

public interface IPopupConfirmSwitchMode : IQuestion
{
    /// <summary>Whether the player may also stay with what he plays.</summary>
    void SetActiveSkipButton(bool active);
}

/// <summary>Offers another game between the levels.</summary>
[Popup(typeof(IPopupConfirmSwitchMode))]
public sealed class PopupConfirmSwitchMode : QuestionPopup, IPopupConfirmSwitchMode
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 410);
        BuildQuestion(panel, ColorType.Blue);
        panel.Warden(CharacterAnimation.Happy);
    }

    public void SetActiveSkipButton(bool active) => NegativeButton.SetActive(active);

    public override void Exhibit() => PanelHelper.ShowPopupConfirmSwitchMode(null, null, canSkip: true);
}
