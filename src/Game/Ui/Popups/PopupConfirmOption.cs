/*
 * A plain question with a blue negative button, which leaves showing and answering to
 * QuestionPopup.
 */
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupConfirmOption : IQuestion;

/// <summary>Asks something that has two answers.</summary>
[Popup(typeof(IPopupConfirmOption))]
public sealed class PopupConfirmOption : QuestionPopup, IPopupConfirmOption
{
    protected override void Build(GameObject popup) => BuildQuestion(popup.Panel(600, 410), ColorType.Blue);

    /// <summary>
    /// The negative answer comes first, in callbacks and texts alike: "No" stands left at -133,
    /// "Yes" right at 133.
    /// </summary>
    public override void Exhibit()
        => OnShowPopup("One moment!", "Do you want to keep the game of this device?", null, null, "No", "Yes", null);
}
