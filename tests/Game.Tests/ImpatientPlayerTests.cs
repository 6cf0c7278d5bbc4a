using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>
/// A player who taps, drags, scrolls and presses keys at any moment, closes the game and comes back another day: nothing
/// fails, and there is always something that he can do. Set IMPATIENT_PLAYERS to let more of them play.
/// </summary>
public sealed class ImpatientPlayerTests() : RandomPlayerTest(frameTime: 1 / 20.0)
{
    private const double PlayTime = 30 * 60;

    /// <summary>In seconds; the end of a won level is the longest.</summary>
    private const double LongestWait = 40;

    private double _waited;

    /// <summary>Seconds in which the home screen showed nothing though its steps had not ended, since they last did.</summary>
    private double _stalled;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Setting("IMPATIENT_PLAYERS", 4))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void There_is_always_a_way_on(int seed) => PlayFor(PlayTime, seed, Play);

    protected override void Begin()
    {
        _waited = 0;
        base.Begin();
    }

    private void Play()
    {
        var what = Act();
        Run(Player.NextDouble() * (Player.Next(3) == 0 ? 3 : 0.3));
        if (Math.Max(_waited, _stalled) > LongestWait)
            Fail(what);
        CheckLog(what);
        if (!IsQuitting && Player.Next(300) > 0)
            return;
        Host.WallClockOffset += TimeSpan.FromHours(Player.Next(40));
        Begin();
    }

    private string Act()
    {
        switch (Player.Next(20))
        {
            case 0:
                Host.Input.Press(Player.Next(3) > 0 ? Key.Escape : Key.Enter);
                return "a key";
            case 1:
                Host.Input.Scroll(Player.Next(-9, 10));
                return "the wheel";
            case 2:
                Touch(AnyPixel(), AnyPixel());
                return "a drag";
            case 3:
            case < 16 when Info.Active:
                // A demonstration waits for no certain place.
                Touch(AnyPixel());
                return "a tap anywhere";
            case 4 or 5:
                return TapOneOf(FindAll<Collider2D>());
            case < 16 when MainGame.Active && MainGame.Instance.Interactable && !OpenPopups.Any():
                if (Player.Next(12) == 0)
                    ReachGoal();
                return TapOneOf(Nimbril.Board.Instance.Deployers);
            case < 16 when OpenPopups.LastOrDefault() is Component popup:
                return TapOneOf(popup.GetComponentsInChildren<IPointerClick>().OfType<Component>());
            default:
                return TapOneOf(FindAll<IPointerClick>());
        }
    }

    protected override void Look(double frameTime)
    {
        if (MainMenu.Instance is { } menu && !OpenPopups.Any())
            _stalled = menu.Visit.IsSettled ? 0 : _stalled + frameTime;
        if (CanGoOn())
            _waited = 0;
        else if (!UserInput.Enabled || !IsInSettings)
            _waited += frameTime;
    }

    /// <summary>They open also in a level that hangs, so they are no way on; and he may stay there as long as he likes.</summary>
    private static bool IsInSettings => PanelHelper.IsOpen<ISettingInGame>() || PanelHelper.IsOpen<IConfirmRestart>();

    private bool CanGoOn()
    {
        if (!UserInput.Enabled || IsInSettings || SceneName is Scenes.Transition)
            return false;
        var isBusy = SceneName == Scenes.Loading || (MainGame.Active && !MainGame.Instance.Interactable);
        return !PanelHelper.IsOpen<IWaiting>() && (!isBusy || OpenPopups.Any());
    }
}
