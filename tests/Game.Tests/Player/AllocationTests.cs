using System;
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class AllocationTests : GameTest
{
    private static readonly (string Name, Action Use)[] _uses =
    [
        ("read coins", static () => _ = GamePrefs.Coins),
        ("change coins", static () => GamePrefs.Coins = (GamePrefs.Coins + 1) % 100),
        ("change a booster", static () => GamePrefs.Jokers = (GamePrefs.Jokers + 1) % 100),
        ("read lives", static () => _ = GamePrefs.Lives + GamePrefs.LivesToFull + (GamePrefs.HasUnlimitedLives ? 1 : 0)),
        ("read tickets", static () => _ = GamePrefs.FullTicket),
        ("change stars and scores",
            static () => { GamePrefs.SetStar(7, (GamePrefs.GetStar(7) + 1) % 4); GamePrefs.SetScores(7, GamePrefs.GetScores(7) + 1); }),
        ("change a flag", static () => GamePrefs.SoundEnabled = !GamePrefs.SoundEnabled),
        ("ask for a feature", static () => _ = GamePrefs.IsFunctionUnlocked2(UnlockFunctionType.Rush)),
        ("read remote values", static () => _ = (RemoteConfig.SagaUnlockLevel, RemoteConfig.SeasonEndTime, RemoteConfig.ValueWeekend2)),
        ("ask for a hard level", static () => _ = LevelConfig.IsHardLevel(12) || LevelConfig.IsHardLevel(1000)),
        ("ask for points", static () => _ = Manager.GetWinPoints(LevelType.Saga, 1, out _, out _)),
    ];

    /// <summary>All of this is asked in every frame, by labels that show it.</summary>
    [Fact]
    public void Values_are_read_and_changed_without_garbage()
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.UnlockLive);
        GamePrefs.AddFreeLives(2);
        var wasteful = new List<string>();
        foreach (var (name, use) in _uses)
        {
            var bytes = CountAllocated(() =>
            {
                for (var i = 0; i < 200; i++)
                    use();
            });
            if (bytes > 0)
                wasteful.Add($"{name}: {bytes / 200.0} bytes");
        }
        Assert.Empty(wasteful);
    }
}
