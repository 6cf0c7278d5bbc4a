using System;
using System.Linq;
using Engine;
using Nimbril;

namespace Game.Tests;

/// <summary>A player whose first rush has just begun.</summary>
public abstract class ChallengeTest : EventMapTest
{
    protected static readonly TimeSpan Day = TimeSpan.FromDays(1) + TimeSpan.FromSeconds(2);

    protected ChallengeTest()
    {
        UseOneBoard(Host.Assets, (path, board) => Assets.Add(path, board));
        GoHome(29);
        SettleHome();
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Rating);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.DailyReward);
    }

    /// <summary>Its goal can be reached at once. The shipped boards are won by their recorded moves elsewhere.</summary>
    internal static void UseOneBoard(AssetFiles assets, Action<string, string> replace)
    {
        var board = assets.ReadText("levels/Classic/RewardRush/Level1/1.txt")!;
        foreach (var path in assets.List("levels/Classic/RewardRush").Concat(assets.List("levels/Classic/Adventure")).ToArray())
            replace(path, board);
    }

    protected void BeginAdventure()
    {
        GamePrefs.AdventureUnlocked = true;
        PassTime(Day);
    }

    /// <summary>As if the player had left the last level in this state.</summary>
    protected void OpenMap(int current = 1, int? next = null)
    {
        (RushManager.CurrentLevel, RushManager.NextLevel) = (current, next ?? current);
        PanelHelper.ShowChallengePopup(null);
    }

    protected void Play(int level)
    {
        PressPlay(level);
        UntilTurn(level);
    }

    protected void WinAndGoOn()
    {
        WinAtOnce();
        UntilPopup<IWin>();
        Host.Input.Press(Key.Enter);
        Until(static () => MainMenu.Active, "the home screen");
    }

    protected static void ClaimStages(params int[] stages)
        => Array.ForEach(stages, static stage => GamePrefs.SetClaimedChallengeReward(GamePrefs.CurrentChallengeType, stage, true));
}
