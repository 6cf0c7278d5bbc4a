using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>
/// The text. With <c>raycastTarget</c> the player taps it away; without, touches pass through and its caller hides it.
/// </content>
public static partial class TutorialHelper
{
    public const bool DefaultWrappingEnabled = true;

    private static readonly PerGame<TutorialPopup?> _popup = new();

    /// <summary>A text that shows already goes without calling its hide callbacks.</summary>
    public static TutorialPopup ShowPopup(
        float delay, string text, Vector3 position, Alignment alignment, bool wrappingEnabled, bool raycastTarget,
        Callback? showDoneCallback = null, Callback? hideCallback = null, Callback? hideDoneCallback = null)
    {
        HidePopup(null);
        var popup = TutorialFactory.Instance!.TutorialPopup.Copy(Context.MainCanvas?.transform).GetComponent<TutorialPopup>()!;
        popup.Show(new TutorialPopupParams(
            delay, text, position, alignment, wrappingEnabled, raycastTarget, showDoneCallback, hideCallback, hideDoneCallback));
        return _popup.Value = popup;
    }

    public static TutorialPopup ShowPopup(string text, Vector3 position, Alignment alignment, bool raycastTarget,
        Callback? doneCallback = null, Callback? hideCallback = null, Callback? hideDoneCallback = null)
        => ShowPopup(Config.TutorialPopupShowDelayTime, text, position, alignment, DefaultWrappingEnabled, raycastTarget,
            doneCallback, hideCallback, hideDoneCallback);

    public static TutorialPopup ShowPopup(TextID textID, Vector3 position, Alignment alignment, bool raycastTarget,
        Callback? doneCallback = null, Callback? hideCallback = null, Callback? hideDoneCallback = null)
        => ShowPopup(TextManager.GetText(textID), position, alignment, raycastTarget, doneCallback, hideCallback, hideDoneCallback);

    public static TutorialPopup ShowPopup(string text, PopupPosition? popupPosition, bool raycastTarget,
        Callback? doneCallback = null, Callback? hideCallback = null, Callback? hideDoneCallback = null)
    {
        GetPositionAlignment(popupPosition, out var position, out var alignment);
        return ShowPopup(text, position, alignment, raycastTarget, doneCallback, hideCallback, hideDoneCallback);
    }

    public static TutorialPopup ShowPopup(string text, float row, Alignment alignment, bool wrappingEnabled, bool raycastTarget,
        Callback? doneCallback = null, Callback? hideCallback = null, Callback? hideDoneCallback = null)
        => ShowPopup(Config.TutorialPopupShowDelayTime, text, GetRowPosition(row), alignment, wrappingEnabled, raycastTarget,
            doneCallback, hideCallback, hideDoneCallback);

    public static void HidePopup(Callback? callback)
    {
        var popup = _popup.Value;
        _popup.Value = null;
        if (popup.Exists())
            popup.Hide(callback);
        else
            callback?.Invoke();
    }

    /// <param name="popupPosition">None for the middle of the board.</param>
    public static void GetPositionAlignment(PopupPosition? popupPosition, out Vector3 position, out Alignment alignment)
    {
        position = popupPosition is null ? Board.Instance.transform.Position : GetRowPosition(popupPosition.Row);
        alignment = popupPosition?.Pivot switch
        {
            Pivot.Top => Alignment.TopCenter,
            Pivot.Bottom => Alignment.BottomCenter,
            _ => Alignment.Center,
        };
    }

    private static Vector3 GetRowPosition(float row) => new(0, Board.Instance.GetRowPosition(row), 0);
}
