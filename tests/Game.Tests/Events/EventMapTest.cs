using System;
using System.Linq;
using Engine;
using Game.Tests.Level;
using Nimbril;
using Pellwright;

namespace Game.Tests;

/// <summary>A player on the map of an event.</summary>
public abstract class EventMapTest : LevelFlowTest
{
    protected ChallengeBehaviour? Map
        => Game.Scenes.Active.Roots.Select(static root => root.GetComponentInChildren<ChallengeBehaviour>())
            .FirstOrDefault(static map => map is { IsActiveAndEnabled: true });

    protected int[] PlayableLevels => [.. Buttons.Where(static button => button.Interactable).Select(static button => button.Level)];

    private LevelChallenge[] Buttons => Map!.GetComponentsInChildren<LevelChallenge>();

    protected void PassTime(TimeSpan time)
    {
        Host.WallClockOffset += time;
        TimeHelper.UpdateGlobalTime();
        Step();
    }

    /// <summary>Takes every present that comes, until nothing has moved on the map for a while.</summary>
    /// <param name="eachFrame">What must hold whenever the game is closed.</param>
    protected void SettleMap(Action? eachFrame = null)
    {
        var calm = 0;
        Until(() =>
        {
            eachFrame?.Invoke();
            var front = OpenPopups.LastOrDefault();
            if (UserInput.Enabled && front is not (null or PopupEventMap or LevelInfo))
                Host.Input.Press(front is IRewardRush or IReward or IPopupStartMinEvent ? Key.Enter : Key.Escape);
            calm = UserInput.Enabled && Map is not null && front is PopupEventMap or LevelInfo ? calm + 1 : 0;
            return calm > 10;
        }, "a calm event map");
    }

    protected void Click(GameObject thing)
    {
        TapAt(thing.transform.Position);
        Host.Run(Game, 0.6);
    }

    /// <summary>Opens the level's info unless that is open, and presses its button.</summary>
    protected void PressPlay(int level)
    {
        if (OpenPopups.Last() is not LevelInfo)
            Click(Buttons.Single(button => button.Level == level).gameObject);
        Tap(Find(OpenPopups.OfType<LevelInfo>().Single().gameObject, "StartButton"));
    }

    protected void Answer<T>(string button) where T : class, IPopup
    {
        UntilPopup<T>();
        Host.Run(Game, 0.4);
        TapPart<T>(button);
    }
}
