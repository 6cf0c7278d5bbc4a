using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>A test in the parking-jam scene, in long frames. The player has the map, and knows the game.</summary>
public abstract class ParkingJamTest : GameTest
{
    protected ParkingJamTest()
        : base(withShippedAssets: true)
    {
        Game.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                Errors.Add(line.Text);
        };
        GamePrefs.SetMaxLevel(5);
        ParkingJamController.ShowedHowToPlay = ParkingJamTutorial.PlayedTutorialLevel1 = true;
    }

    protected List<string> Errors { get; } = [];

    protected static ParkingJamController Jam => ParkingJamController.Instance!;

    protected static ParkingBoard Board => Jam.Board;

    protected static float QueueY => Board.CarContainer.Position.Y;

    protected bool HasLeft => Game.Scenes.Active.Name == Scenes.MainMenu;

    /// <summary>Plays this text as level 1.</summary>
    protected void Load(string level, bool isEvent = true)
    {
        Assets.Add(ParkingLevelDataController.Path + ".txt", level);
        Load(1, isEvent);
    }

    protected void Load(int level, bool isEvent = true)
    {
        (ParkingJamController.Level, ParkingJamController.TestParkingJam) = (level, !isEvent);
        Game.Scenes.Load(Scenes.ParkingJam);
        Chance.Seed((ulong)level);
        Wait(0.4);
    }

    protected void Wait(double seconds)
    {
        for (var frame = 0; frame < Math.Round(seconds / Clock.LongestFrame); frame++)
            Step(Clock.LongestFrame);
    }

    protected void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 1000, string.Join('\n', Game.LogLines.Select(static line => line.Text)));
            Step(Clock.LongestFrame);
        }
    }

    /// <summary>Takes a frame.</summary>
    protected void Touch(Action<Vector2> change, Vector3 place)
    {
        change(Camera.Main!.WorldToScreen(place));
        Step(Clock.LongestFrame);
    }

    protected void Tap(Vector3 place)
    {
        Touch(Host.Input.Down, place);
        Touch(Host.Input.Up, place);
    }

    protected void TapCar(int lane) => Tap(Board.TopCars[lane]!.transform.Position);

    protected void Send(int lane, int parking)
    {
        TapCar(lane);
        Tap(Board.Parkings[parking].GetEnterPosition());
    }

    /// <summary>Waits until a button of that name can be seen and used.</summary>
    protected void Press(string name)
    {
        Until(() => Find(name) is not null);
        Wait(0.6);
        Tap(Find(name)!);
    }

    protected GameObject? Find(string name) => Game.Scenes.Active.Roots.Append(PoolManager.instance._ParentPopup.gameObject)
        .SelectMany(static root => root.GetComponentsInChildren<Transform>()).FirstOrDefault(part => part.Name == name)?.gameObject;

    /// <summary>In lines a second.</summary>
    protected float MeasureClimb()
    {
        Wait(1);
        var before = QueueY;
        Wait(1);
        return (QueueY - before) / Jam.BoardScale / ParkingJamConfig.CarVerticalDistance;
    }
}
