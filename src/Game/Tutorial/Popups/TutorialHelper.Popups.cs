using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>The text.</content>
public static partial class TutorialHelper
{
    private static readonly PerGame<TutorialPopup?> _popup = new();

    /// <summary>A text that shows already goes without calling its hide callbacks.</summary>
    public static TutorialPopup ShowPopup(TutorialPopupParams request)
    {
        HidePopup(null);
        var popup = TutorialFactory.Instance!.TutorialPopup.Copy(Context.MainCanvas?.transform).GetComponent<TutorialPopup>()!;
        popup.Show(request);
        return _popup.Value = popup;
    }

    public static void HidePopup(Callback? callback)
    {
        var popup = _popup.Value;
        _popup.Value = null;
        if (popup.Exists())
            popup.Hide(callback);
        else
            callback?.Invoke();
    }

    /// <param name="popupPosition">Null for the middle of the board.</param>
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
