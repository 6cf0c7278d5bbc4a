using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.MiniGames;
using Nimbril.MiniGames.UnblockCar;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>The game is killed at any moment from the last move to the prize: a win and its prize are kept both or neither.</summary>
public sealed class InterruptedMiniGameTests : BrainOutTest
{
    public InterruptedMiniGameTests() => GamePrefs.GrantFirstLives();

    [Fact]
    public void The_sliding_puzzle()
    {
        GamePrefs.JumpToLevel(40);
        GamePrefs.FreeLives = 1;
        GameManager.PlayUnblockCar(1);
        Until(static () => UnblockCarController.Instance is { Interactable: true }, "the puzzle");
        Assert.Equal(["False 1", "True 2"], KillAfter(FreeAmbulance, static () => $"{GamePrefs.IsWonMiniGame} {GamePrefs.Lives}"));
    }

    [Fact]
    public void The_sliding_puzzle_while_the_ambulance_drives_away_from_a_closed_window()
    {
        GameManager.PlayUnblockCar(1);
        Until(static () => UnblockCarController.Instance is { Interactable: true }, "the puzzle");
        FreeAmbulance();
        Assert.False(GamePrefs.IsWonMiniGame);
        Game.Finish();
        Assert.True(GamePrefs.IsWonMiniGame);
    }

    private static void FreeAmbulance()
    {
        UnblockCarBoardController.Instance!.Construct(Nimbril.MiniGames.UnblockCar.LevelData.Deserialize("[c:[2_0_0]]"));
        UnblockCarBoardController.Instance.CheckAmbulanceUnblocked();
    }

    [Fact]
    public void The_parade()
    {
        (GamePrefs.FreeLives, LocalPrefs.WavesWinTime, MainGame.LevelType) = (1, DateTime.UnixEpoch, LevelType.PlantsZombies);
        PlayAgain();
        while (!((PlantsZombiesController)Level.GameController).WaveFinished)
        {
            ClearStreet();
            Deploy(FindFreeCell());
        }
        Assert.Equal(["False 1", "True 2"], KillAfter(() =>
        {
            ClearStreet();
            Level.SetMoveCar(new MoveCarData(Nimbril.CarType.PoliceCar));
            Press(FindFreeCell());
        }, static () => $"{LocalPrefs.WavesWinTime > DateTime.UnixEpoch} {GamePrefs.Lives}"));

        void ClearStreet()
        {
            foreach (var car in Nimbril.Board.Instance.Cars.ToList())
                car.OnDamaged(DamageType.RoadRoller, null);
            Host.Run(Game, 1);
        }
    }

    [Fact]
    public void A_puzzle_of_the_series()
    {
        GamePrefs.Coins = 0;
        Load(1, tickets: 3);
        Assert.Equal(["1 2 0", $"2 2 {Configs.GetBrainOutReward(1)![0].number}"],
            KillAfter(Solve, static () => $"{GamePrefs.BrainOutMaxLevel} {GamePrefs.BrainOutTickets} {GamePrefs.Coins}"));
    }

    /// <summary>What a new game finds in each state of the files that was seen on the way back to the map.</summary>
    private List<string> KillAfter(Action win, Func<string> describe)
    {
        PanelReward.SaveWithOlderGame();
        Step();
        var states = new SavedStates(Host);
        states.Look();
        win();
        for (var frame = 0; MainMenu.Instance is not { Visit.IsSettled: true }; frame++)
        {
            Assert.True(frame < 2000, "The way never leads back to the map.");
            states.Look();
            if (frame % 20 == 19 && OpenPopups.LastOrDefault() is { } front)
                Host.Input.Press(front is IReward ? Key.Enter : Key.Escape);
            Step(1 / 20.0);
        }
        Game.Dispose();
        return [.. states.RestartEach(describe, seconds: 3).Distinct()];
    }
}
