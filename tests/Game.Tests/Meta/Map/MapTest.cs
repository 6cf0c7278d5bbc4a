using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests;

/// <summary>A player on the home screen, without the way there.</summary>
public abstract class MapTest() : GameTest(withShippedAssets: true)
{
    protected static Saga Map => (Saga)PanelHelper.MainSaga!;

    protected static GameObject Avatar => Map.GetComponentInChildren<AvatarPosition>(includeInactive: true)!.gameObject;

    /// <summary>The levels that have a button now.</summary>
    protected static int[] Levels => [.. Map.GetComponentsInChildren<LevelSaga>().Select(static button => button.Level).Order()];

    /// <summary>The level info that can be seen.</summary>
    protected static LevelInfo? Info => Pellwright.PoolManager.instance._ParentPopup.GetComponentInChildren<LevelInfo>();

    protected void CreatePlayer(int level, int lastLevel = 30)
    {
        Assets.Add("config/LevelConfig.json", $$"""{ "maxLevel": {{lastLevel}}, "hardLevels": [10] }""");
        GamePrefs.Init(new GameData());
        Manager.Instance.Init(isPassedLevel1: true);
        GamePrefs.SetMaxLevel(level);
        GamePrefs.MaxLevel = level;
        // The offer of the day has been seen.
        GamePrefs.CheckNewDay();
        (GamePrefs.CurrentLevel, GamePrefs.NewZone, GamePrefs.ZoneReward) = (level, false, false);
    }

    protected void OpenMap(int level, int lastLevel = 30)
    {
        CreatePlayer(level, lastLevel);
        OpenMap();
    }

    /// <summary>Until the map has taken over.</summary>
    protected void OpenMap()
    {
        Game.Scenes.Load(Scenes.MainMenu);
        Until(() =>
        {
            // What opens at this level is announced.
            if (PanelHelper.IsOpen<IPopupUnlock>())
                Host.Input.Press(Key.Escape);
            return MainMenu.Instance?.Visit.IsSettled == true;
        });
    }

    protected void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 1200, string.Join('\n', Game.LogLines.Select(static line => line.Text)));
            Step();
        }
    }

    /// <summary>Puts that height of the map into the middle of the window.</summary>
    protected void ScrollTo(float y)
    {
        var hasArrived = false;
        Map.GetComponent<RollSaga>()!.GoToPosition(-y, () => hasArrived = true, 5);
        Until(() => hasArrived);
    }

    /// <param name="trembling">Pixels by which the hand moves up meanwhile.</param>
    protected void Click(Transform thing, float trembling = 0)
    {
        var place = Camera.Main!.WorldToScreen(thing.Position);
        Host.Input.Down(place);
        Step();
        Host.Input.Move(place += new Vector2(0, trembling));
        Host.Run(Game, 0.05);
        Host.Input.Up(place);
        Host.Run(Game, 0.5);
    }

    protected void ClickLevel(int level, float trembling = 0) => Click(Map.GetButton(level)!.ItemTransform, trembling);

    protected void ClaimReward()
    {
        Until(() => Game.LogLines.Any(static line => line.Text == "Reward ready"));
        Host.Input.Press(Key.Enter);
        Step();
    }

    protected void Escape()
    {
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 0.6);
    }

    protected static GameObject[] Parts(Component root, string name)
        => [.. root.GetComponentsInChildren<Transform>().Where(part => part.Name == name).Select(static part => part.gameObject)];

    /// <summary>All that can be read on it.</summary>
    protected static string[] Texts(Component? root) => [.. root?.GetComponentsInChildren<UiText>().Select(static text => text.Text) ?? []];

    protected static string Notice => Texts(PanelHelper.GetInstance<IPopupNotice>()!.transform).SingleOrDefault("");
}
