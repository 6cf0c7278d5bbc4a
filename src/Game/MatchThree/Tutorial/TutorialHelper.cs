using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>The overlay, the popup and the pointer of a lesson. They live under one object, so they can go at once.</summary>
public static partial class TutorialHelper
{
    private static readonly PerGame<GameObject?> _tutorialParent = new();
    private static readonly PerGame<TutorialOverlay?> _currentOverlay = new();

    public static GameObject TutorialParent => _tutorialParent.Value
        = _tutorialParent.Value.OrNull() ?? Context.TutorialCanvas!.gameObject.RectChild("Tutorial").With<WideFrame>();

    public static TutorialPoint? GetPoint() => Find<TutorialPoint>();

    private static T? Find<T>() where T : class => _tutorialParent.Value.OrNull()?.GetComponentInChildren<T>(includeInactive: true);

    private static T Create<T>(GameObject prefab) where T : Component => prefab.Copy(TutorialParent.transform).GetComponent<T>()!;

    /// <summary>Without their closing motions, and without the callbacks that still wait.</summary>
    public static void Clear()
    {
        _tutorialParent.Value.OrNull()?.Hidden().Destroy();
        (_tutorialParent.Value, _currentOverlay.Value) = (null, null);
    }

    /// <summary>An overlay that is up fades out first.</summary>
    public static void ShowOverlay(TutorialOverlayParams area, Callback? callback)
        => HideOverlay(TutorialConfig.OverlayHideDuration / 2, () =>
        {
            var overlay = _currentOverlay.Value = Create<TutorialOverlay>(TutorialConfig.OverlayPrefab);
            overlay.transform.SetAsFirstSibling();
            TutorialParent.transform.SetAsLastSibling();
            overlay.Show(area, callback);
        });

    public static void ShowOverlay(TutorialOverlayType type, RectTransform? rect, Callback? callback)
        => ShowOverlay(TutorialOverlayParams.Create(type, rect), callback);

    /// <summary>Of a hole around that place that reaches past every edge of the window.</summary>
    public static Vector2 GetSizeToEnvelopCamera(Vector3 position, Vector2 size)
        => Vector2.Max(size, Context.TutorialCamera!.GetSize() + 2 * Vector2.Abs(new Vector2(position.X, position.Y)));

    public static void HideOverlay(Callback? callback) => HideOverlay(TutorialConfig.OverlayHideDuration, callback);

    private static void HideOverlay(float duration, Callback? callback)
    {
        var overlay = _currentOverlay.Value;
        _currentOverlay.Value = null;
        if (overlay.Exists())
            overlay.Hide(duration, callback);
        else
            callback?.Invoke();
    }

    /// <summary>Made at its first use, and in front of the overlay.</summary>
    public static TutorialPopup GetTutorialPopup()
    {
        var popup = Find<TutorialPopup>() ?? Create<TutorialPopup>(TutorialConfig.PopupPrefab);
        popup.transform.SetAsLastSibling();
        return popup;
    }

    public static TutorialPopup ShowPopup(TutorialPopupParams popupParams, Callback? doneCallback)
    {
        var popup = GetTutorialPopup();
        popup.Show(popupParams, doneCallback);
        return popup;
    }

    public static void HidePopup(Callback? callback)
    {
        if (Find<TutorialPopup>() is { } popup)
            popup.Hide(callback);
        else
            callback?.Invoke();
    }

    public static void ShowPoint(TutorialPointParams pointParams)
    {
        var point = GetPoint() ?? Create<TutorialPoint>(TutorialConfig.PointPrefab);
        point.transform.SetAsLastSibling();
        point.Show(pointParams);
    }

    public static void ShowHand(Vector3 position, Direction direction, bool swipe)
        => ShowPoint(new(TutorialPointType.Hand, position, direction, swipe));

    public static void HidePoint() => GetPoint()?.gameObject.SetActive(false);
}
