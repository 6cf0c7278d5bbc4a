/*
 * Plays small scripts of touches, keys, waits and window steps against a headless game and checks
 * what the game notices. The constructor builds a camera and two objects called "close", one in
 * view and one far outside. Play joins script, input and game, and returns what was seen as one
 * line of text. Failing steps surface as a ScriptException thrown out of Play.
 */
using System;
using System.Collections.Generic;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class ScriptPlayerTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly Game _game;
    private readonly List<string> _seen = [];

    public ScriptPlayerTests()
    {
        _game = new Game(_host, new TypeCatalog());
        // A size of 6.4 is half the height in units, so 1280 pixels show 12.8 units, 100 pixels
        // each. The button at (1, 2) thus appears 100 right of and 200 above the middle (360,
        // 640), at 460 840, while the one in the cellar lies 5000 pixels to the side.
        new GameObject("camera").With<Camera>(camera => camera.OrthographicSize = 6.4f);
        new GameObject("shop").Child("head").Child("close").At(1, 2);
        new GameObject("cellar").Child("close").At(50, 0);
    }

    /// <summary>Every change of the touch and every key that the game sees, one after the other.</summary>
    private string Play(string script)
    {
        // Scripts count y from the top and the game from the bottom, so the height is needed to
        // turn it over: 900 becomes 1280 - 900 = 380.
        var pointer = new PointerInput(_host.Input) { Height = 1280 };
        var player = new ScriptPlayer("test", script, pointer, _host.Input, picture => _seen.Add($"picture {picture}"),
            (width, height) => _seen.Add($"size {width} {height}"));
        // The "until" steps learn of log lines only through this handler.
        _game.Logged += player.Hear;
        // The cap of 1000 frames, 20 s of game time, ends a script that would otherwise keep the
        // loop running.
        for (var frames = 0; player.IsPlaying && !_game.IsQuitting && frames < 1000; frames++)
        {
            // The player acts before the frame is stepped, so the same frame sees its input.
            player.Advance();
            _host.Step(_game, 0.02);
            // A finger that rests is left out, or the expected text would depend on how many
            // frames a touch is held.
            if (Input.Touch is { Phase: not TouchPhase.Stationary } touch)
                _seen.Add($"{touch.Phase} {touch.Position.X} {touch.Position.Y}");
            foreach (var key in _host.Input.Pressed)
                _seen.Add($"{key}");
        }
        return string.Join(", ", _seen);
    }

    [Theory]
    [InlineData("tap 360 900", "Began 360 380, Ended 360 380")]
    [InlineData("tap shop/close", "Began 460 840, Ended 460 840")]
    [InlineData("tap close", "Began 460 840, Ended 460 840")]
    [InlineData("drag 100 80 300 80 0.04", "Began 100 1200, Moved 200 1200, Moved 300 1200, Ended 300 1200")]
    [InlineData("# a remark\n\n  key escape  \nsize 1280 720\nshot a b.png", "Escape, size 1280 720, picture a b.png")]
    public void A_script_does_what_a_person_does(string script, string expected) => Assert.Equal(expected, Play(script));

    [Fact]
    public void Waiting_ends_with_the_time_or_with_the_log_line()
    {
        _game.Post(() => new GameObject("late").With<Announcer>());
        // "until" takes a part of a line, as the announcer's text only contains "level 7 won", and
        // the last number is the limit in seconds. The time must end near 1 s, so neither that
        // limit nor the wait after "quit" is sat out.
        Play("wait 0.5\nuntil level 7 won 10\nquit\nwait 100");

        Assert.True(_game.IsQuitting);
        Assert.InRange(Clock.RealTime, 1, 1.1);
    }

    [Fact]
    public void Tapping_goes_on_until_the_log_line()
    {
        _game.Post(() => new GameObject("late").With<Announcer>());
        // The bar separates names to try: "nothing" does not exist, so the taps fall on the shop's
        // button, three of them before the line comes at 1 s.
        Play("tap nothing|shop/close until level 7 won 10");

        Assert.Equal(3, _seen.FindAll(static touch => touch == "Began 460 840").Count);
    }

    [Theory]
    [InlineData("wait 0.1\njump", "test:2: jump: there is no such step")]
    [InlineData("wait soon", "test:1: wait soon: \"soon\" is no number")]
    [InlineData("tap 1 2 3", "test:1: tap 1 2 3: no object of that name is visible")]
    [InlineData("tap cellar/close", "test:1: tap cellar/close: no object of that name is visible")]
    [InlineData("key any", "test:1: key any: there is no such key")]
    [InlineData("until the cows come home 0.2", "test:1: until the cows come home 0.2: no such line was logged")]
    public void A_step_that_cannot_be_done_is_named(string script, string message)
        => Assert.Equal(message, Assert.Throws<ScriptException>(() => Play(script)).Message);

    public void Dispose() => _game.Dispose();

    private sealed class Announcer : Component
    {
        protected override void OnFrame()
        {
            if (Clock.RealTime >= 1)
                Log.Info("This is level 7 won again");
        }
    }
}
