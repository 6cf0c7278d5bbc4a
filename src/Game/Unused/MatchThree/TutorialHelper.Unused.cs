/*
 * Shortcuts for a tutorial step: a popup that can be skipped, an arrow without a swipe, and one
 * call that takes point, overlay and popup away.
 */
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

public static partial class TutorialHelper
{
    public static Animator? PointAnimator => GetPoint()?.GetComponent<Animator>();

    public static TutorialPopup ShowPopupSkip(TutorialPopupParams popupParams, Callback? showCallback, Callback? doneCallback)
        => ShowPopup(popupParams.CreateSkip(showCallback), doneCallback);

    public static void ShowArrow(Vector3 position, Direction direction)
        => ShowPoint(new(TutorialPointType.Arrow, position, direction, Swipe: false));

    /// <summary>Calls back when the popup is gone.</summary>
    public static void HideAll(Callback? callback)
    {
        // Only the popup is given the callback, so its end alone is reported.
        HidePoint();
        HideOverlay(null);
        HidePopup(callback);
    }
}
