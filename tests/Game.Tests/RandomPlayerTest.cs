using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

/// <summary>A player who knows no screen: he finds what can be touched in the scene. Every warning is a fault.</summary>
public abstract class RandomPlayerTest : GameTest
{
    /// <summary>Without the stand-ins that other tests declare.</summary>
    private static readonly TypeCatalog _shipped = new(typeof(Manager).Assembly);

    private readonly double _frameTime;
    private Engine.Game _game;

    protected RandomPlayerTest(double frameTime)
        : base(withShippedAssets: true)
        => (_frameTime, _game) = (frameTime, Game);

    protected Random Player { get; private set; } = null!;

    /// <summary>In seconds, since he began.</summary>
    protected double Time { get; private set; }

    protected bool IsQuitting => _game.IsQuitting;

    protected string SceneName => _game.Scenes.Active.Name;

    protected static IEnumerable<IPopupBehaviour> OpenPopups
        => PoolManager.instance._ParentPopup.gameObject.GetComponentsInChildren<IPopupBehaviour>().Where(static popup => popup.IsOpened);

    /// <summary>A number from the environment, for a longer run.</summary>
    protected static int Setting(string name, int usual)
        => int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : usual;

    protected void PlayFor(double seconds, int seed, Action play)
    {
        Player = new Random(seed);
        try
        {
            Begin();
            while (Time < seconds)
                play();
        }
        finally
        {
            _game.Dispose();
        }
    }

    /// <summary>Each start finds him further on, with the news of that level still to come, and with something to spend.</summary>
    protected virtual void Begin()
    {
        _game.Finish();
        _game.Dispose();
        _game = new Engine.Game(Host, _shipped);
        Loading.StartLevel = Player.Next(1, Configs.MAX_LEVEL + 2);
        _game.Scenes.Load(Scenes.Loading);
        Run(3);
        (GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.ChangeCars) = (2, 2, 2, 2);
        GamePrefs.Coins = Player.Next(2) * 2000;
    }

    /// <summary>At least one frame.</summary>
    protected void Run(double seconds)
    {
        var end = Time + seconds;
        do
        {
            Host.Step(_game, _frameTime);
            Time += _frameTime;
            Look(_frameTime);
        }
        while (Time < end);
    }

    /// <summary>After every frame.</summary>
    protected abstract void Look(double frameTime);

    protected void CheckLog(string what)
    {
        if (_game.LogLines.Any(static line => line.Level >= LogLevel.Warning))
            Fail(what);
    }

    protected void Fail(string what)
        => Assert.Fail($"At {Time:0.0} s, after {what}:\n"
            + string.Join('\n', _game.LogLines.TakeLast(30).Select(static line => line.Text)));

    protected IEnumerable<Component> FindAll<T>() where T : class
        => _game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<T>()).OfType<Component>();

    /// <summary>He would hardly ever win by himself, so the goal is reached for him.</summary>
    protected static void ReachGoal()
    {
        var level = MainGame.Instance.LevelData;
        for (var left = level.TargetCount; left > 0; left--)
        {
            MainGameEvent.BroadcastTarget(level.TargetType);
            TargetController.Instance!.OnTargetCollected();
        }
    }

    protected string TapOneOf(IEnumerable<Component> things)
    {
        if (things.ToArray() is not { Length: > 0 } all)
            return "nothing";
        var thing = all[Player.Next(all.Length)].gameObject;
        var name = thing.FullName;
        var place = Camera.Main!.WorldToScreen(thing.Rect?.ToWorld(new Vector3(thing.Rect.Rect.Center, 0)) ?? thing.transform.Position);
        // What slides in is still outside the window.
        if (place.X < 0 || place.Y < 0 || place.X > Host.Size.Width || place.Y > Host.Size.Height)
            return $"not {name}";
        Touch(place);
        return name;
    }

    protected Vector2 AnyPixel() => new(Player.Next(Host.Size.Width), Player.Next(Host.Size.Height));

    protected void Touch(Vector2 from, Vector2? to = null)
    {
        Host.Input.Down(from);
        Run(0);
        for (var step = 1; to is { } end && step <= 4; step++)
        {
            Host.Input.Move(Vector2.Lerp(from, end, step / 4f));
            Run(0);
        }
        Host.Input.Up(to ?? from);
        Run(0);
    }
}
