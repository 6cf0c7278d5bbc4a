/*
 * Checks that posted calls which use up a frame's time are spread over the following frames, with
 * a host whose clock the calls themselves push forward.
 */
using System;
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests;

public sealed class PostedCallTests : IDisposable
{
    private readonly SlowHost _host = new();
    private readonly Game _game;

    public PostedCallTests() => _game = new Game(_host, new TypeCatalog(typeof(PostedCallTests).Assembly));

    [Fact]
    public void Calls_that_take_long_get_a_frame_each_in_their_order()
    {
        var done = new List<int>();
        for (var i = 1; i <= 3; i++)
        {
            // A copy for each round, as the lambdas run after the loop and would all see i as 4.
            var number = i;
            _game.Post(() =>
            {
                done.Add(number);
                // Makes the call seem to take 10 ms of a frame of 16.7 ms, without any waiting.
                _host.Work += 0.01;
            });
        }
        for (var frames = 1; frames <= 3; frames++)
        {
            _host.Step(_game, 1 / 60.0);
            Assert.Equal([.. new[] { 1, 2, 3 }[..frames]], done);
        }
    }

    public void Dispose()
    {
        _game.Dispose();
        _host.DeleteFiles();
    }

    /// <summary>Time goes on within a frame.</summary>
    private sealed class SlowHost : HeadlessHost
    {
        public double Work { get; set; }

        public override double RealTime() => base.RealTime() + Work;
    }
}
