using System.Linq;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <content>The first sight of the map in the guided start: the player is led to the next level, and to its Play button.</content>
public sealed partial class Saga
{
    /// <summary>Calls back when its text stands at the level; false, without calling back, when there is nothing to show.</summary>
    private bool ShowTutorialUnlockSaga(Callback? callback)
    {
        if (!Settings.TestVersion60 || MaxLevel != TestVersion60.LevelUnlockSaga || TestVersion60.GuidedSaga)
            return false;
        TestVersion60.GuidedSaga = true;
        TestVersion60.Say(TutorialTextID.GuideSaga, () => PointAtLevel(callback));
        return true;
    }

    private void PointAtLevel(Callback? callback)
    {
        if (GetButton(MaxLevel) is not Component button)
        {
            callback?.Invoke();
            return;
        }
        var (place, size) = (button.transform.Position with { Z = 0 }, new Vector2(2.5f, 3));
        // The text takes every tap until it stands, so the level can't be chosen before the call.
        Spotlight.Show(button.gameObject, size, PointAtPlay);
        TutorialHelper.ShowPopup(
            new(TutorialTexts.Get(TutorialTextID.GuideLevel), place + (size.Y / 2 + 0.5f) * Vector3.UnitY, Alignment.BottomCenter)
            {
                ShowDoneCallback = callback,
            }).SetSortingOrder(Spotlight.Order + 1);
    }

    private void PointAtPlay()
    {
        if (ShowLevelInfo(MaxLevel, viaItem: true, null) is not { } info)
            return;
        var behaviour = info.GetComponent<PopupBehaviour>()!;
        behaviour.OnOpen += Point;

        void Point()
        {
            behaviour.OnOpen -= Point;
            var play = info.GetComponentsInChildren<CommonButton>().First(static button => button.Name == "StartButton");
            Spotlight.Show(play.gameObject, () =>
            {
                behaviour.CloseWith(null);
                PlayLevel(MaxLevel);
            });
        }
    }
}
