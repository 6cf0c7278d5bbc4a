using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

/// <summary>
/// A player who taps, drags, scrolls and presses keys at any moment, closes the game and comes back another day: nothing
/// fails, and there is always something that he can do. He knows no screen; he finds what can be touched in the scene.
/// Set IMPATIENT_PLAYERS to let more of them play.
/// </summary>
public sealed class ImpatientPlayerTests : GameTest
{
    private const double PlayTime = 30 * 60;
    private const double FrameTime = 1 / 20.0;

    /// <summary>In seconds; the end of a won level is the longest.</summary>
    private const double LongestWait = 40;

    /// <summary>Without the stand-ins that other tests declare.</summary>
    private static readonly TypeCatalog _shipped = new(typeof(Manager).Assembly);

    private Engine.Game _game;
    private Random _player = null!;
    private double _time;
    private double _waited;

    /// <summary>Seconds in which the home screen showed nothing though its steps had not ended, since they last did.</summary>
    private double _stalled;

    public ImpatientPlayerTests()
        : base(withShippedAssets: true)
        => _game = Game;

    public static TheoryData<int> Seeds
        => [.. Enumerable.Range(1, int.TryParse(Environment.GetEnvironmentVariable("IMPATIENT_PLAYERS"), out var count) ? count : 4)];

    private string LastLines => string.Join('\n', _game.LogLines.TakeLast(20).Select(static line => line.Text));

    [Theory]
    [MemberData(nameof(Seeds))]
    public void There_is_always_a_way_on(int seed)
    {
        _player = new Random(seed);
        try
        {
            Begin();
            while (_time < PlayTime)
                Play();
        }
        finally
        {
            _game.Dispose();
        }
    }

    /// <summary>Each start finds him further on, with the news of that level still to come, and with something to spend.</summary>
    private void Begin()
    {
        _game.Dispose();
        (_game, _waited) = (new Engine.Game(Host, _shipped), 0);
        Loading.StartLevel = _player.Next(1, Configs.MAX_LEVEL + 2);
        _game.Scenes.Load(Scenes.Loading);
        Run(3);
        (GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.ChangeCars) = (2, 2, 2, 2);
        GamePrefs.Coins = _player.Next(2) * 2000;
    }

    private void Play()
    {
        var what = Act();
        Run(_player.NextDouble() * (_player.Next(3) == 0 ? 3 : 0.3));
        if (Math.Max(_waited, _stalled) > LongestWait || _game.LogLines.Any(IsFault))
            Assert.Fail($"At {_time:0} s, after {what}:\n{LastLines}");
        if (!_game.IsQuitting && _player.Next(300) > 0)
            return;
        Host.WallClockOffset += TimeSpan.FromHours(_player.Next(40));
        Begin();
    }

    private static bool IsFault(LogLine line) => line.Level >= LogLevel.Warning;

    private string Act()
    {
        switch (_player.Next(20))
        {
            case 0:
                Host.Input.Press(_player.Next(3) > 0 ? Key.Escape : Key.Enter);
                return "a key";
            case 1:
                Host.Input.Scroll(_player.Next(-9, 10));
                return "the wheel";
            case 2:
                Touch(AnyPixel(), AnyPixel());
                return "a drag";
            case 3:
                Touch(AnyPixel());
                return "a tap anywhere";
            case 4 or 5:
                return TapOneOf(FindAll<Collider2D>());
            case < 16 when MainGame.Active && MainGame.Instance.Interactable && !OpenPopups.Any():
                return PlayTurn();
            case < 16 when OpenPopups.LastOrDefault() is Component popup:
                return TapOneOf(popup.GetComponentsInChildren<IPointerClick>().OfType<Component>());
            default:
                return TapOneOf(FindAll<IPointerClick>().OfType<Component>());
        }
    }

    /// <summary>He would hardly ever win by himself, so now and then the goal is reached for him.</summary>
    private string PlayTurn()
    {
        var level = MainGame.Instance.LevelData;
        for (var left = _player.Next(12) == 0 ? level.TargetCount : 0; left > 0; left--)
        {
            MainGameEvent.BroadcastTarget(level.TargetType);
            TargetController.Instance!.OnTargetCollected();
        }
        return TapOneOf(Nimbril.Board.Instance.Deployers);
    }

    private IEnumerable<T> FindAll<T>() where T : class
        => _game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<T>());

    private static IEnumerable<IPopupBehaviour> OpenPopups
        => PoolManager.instance._ParentPopup.gameObject.GetComponentsInChildren<IPopupBehaviour>().Where(static popup => popup.IsOpened);

    private string TapOneOf(IEnumerable<Component> things)
    {
        if (things.ToArray() is not { Length: > 0 } all)
            return "nothing";
        var thing = all[_player.Next(all.Length)].gameObject;
        var name = thing.FullName;
        Touch(Camera.Main!.WorldToScreen(thing.Rect?.ToWorld(new Vector3(thing.Rect.Rect.Center, 0)) ?? thing.transform.Position));
        return name;
    }

    private Vector2 AnyPixel() => new(_player.Next(Host.Size.Width), _player.Next(Host.Size.Height));

    private void Touch(Vector2 from, Vector2? to = null)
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

    /// <summary>At least one frame.</summary>
    private void Run(double seconds)
    {
        var end = _time + seconds;
        do
        {
            Host.Step(_game, FrameTime);
            _time += FrameTime;
            if (MainMenu.Instance is { } menu && !OpenPopups.Any())
                _stalled = menu.Visit.IsSettled ? 0 : _stalled + FrameTime;
            if (CanGoOn())
                _waited = 0;
            else if (!UserInput.Enabled || !IsInSettings)
                _waited += FrameTime;
        }
        while (_time < end);
    }

    /// <summary>They open also in a level that hangs, so they are no way on; and he may stay there as long as he likes.</summary>
    private static bool IsInSettings => PanelHelper.IsOpen<ISettingInGame>() || PanelHelper.IsOpen<IConfirmRestart>();

    private bool CanGoOn()
    {
        if (!UserInput.Enabled || IsInSettings || _game.Scenes.Active.Name is Scenes.Transition)
            return false;
        var isBusy = _game.Scenes.Active.Name == Scenes.Loading || (MainGame.Active && !MainGame.Instance.Interactable);
        return !PanelHelper.IsOpen<IWaiting>() && (!isBusy || OpenPopups.Any());
    }
}
