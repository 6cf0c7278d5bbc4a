using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>
/// A player who taps something in the first seconds of every screen, before it has finished beginning, and then closes what
/// has opened: he always gets the screen to himself. He plays on days of a whole year. Set HASTY_PLAYERS to let more of them
/// play, and HASTY_MINUTES to let them play longer.
/// </summary>
public sealed class HastyPlayerTests() : RandomPlayerTest(frameTime: 1 / 30.0)
{
    private const double HasteTime = 3;

    /// <summary>In seconds; the end of a won level is the longest.</summary>
    private const double LongestWait = 90;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Setting("HASTY_PLAYERS", 2))];

    private static Component? Front => OpenPopups.OfType<Component>().LastOrDefault();

    private bool IsCalm => UserInput.Enabled && Front is null or PopupEventMap && !Info.Active && !TransitionManager.IsSwitching
        && SceneName is not (Scenes.Transition or Scenes.Loading)
        && (MainMenu.Instance?.Visit.IsSettled ?? (!MainGame.Active || MainGame.Instance.Interactable));

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_is_tapped_first_the_player_gets_every_screen_to_himself(int seed)
        => PlayFor(60 * Setting("HASTY_MINUTES", 15), seed, Play);

    protected override void Begin()
    {
        Host.WallClockOffset += TimeSpan.FromHours(Player.Next(24 * 40));
        base.Begin();
    }

    protected override void Look(double frameTime) { }

    private void Play()
    {
        var what = $"{SceneName}: {GoOn()}";
        for (var end = Time + 20; !UserInput.Enabled && Time < end;)
            Run(0);
        for (var end = Time + HasteTime; Time < end;)
        {
            Run(Player.NextDouble() * HasteTime / 2);
            what += $", {TapOneOf(Player.Next(4) == 0 ? FindAll<Collider2D>() : FindAll<IPointerClick>())}";
        }
        for (var end = Time + LongestWait; !IsCalm && !IsQuitting; CloseFront())
        {
            if (Time > end)
                Fail(what);
        }
        CheckLog(what);
        if (IsQuitting || Player.Next(20) == 0)
            Begin();
    }

    /// <summary>To the next screen.</summary>
    private string GoOn()
    {
        if (MainGame.Active)
        {
            if (Player.Next(4) == 0)
                return Leave();
            ReachGoal();
            return $"win by {TapOneOf(Nimbril.Board.Instance.Deployers)}";
        }
        if (!MainMenu.Active)
            return Leave();
        if (Player.Next(3) == 0)
            return TapOneOf(FindAll<IPointerClick>());
        GameController.PlayCurrentLevel();
        return "level";
    }

    private static string Leave()
    {
        TransitionManager.LoadMainMenu();
        return "leave";
    }

    /// <summary>As a player does who wants to be rid of it: by Escape, or by whatever it offers.</summary>
    private void CloseFront()
    {
        if (UserInput.Enabled && Front is { } popup && Player.Next(3) == 0)
            TapOneOf(popup.GetComponentsInChildren<IPointerClick>().OfType<Component>());
        else if (UserInput.Enabled && (Front is not null || Info.Active || FindAll<PopupShopInGame>().Any()))
            Host.Input.Press(Player.Next(4) == 0 ? Key.Enter : Key.Escape);
        else if (MainGame.Active)
            Touch(AnyPixel());
        Run(0.5);
    }
}
