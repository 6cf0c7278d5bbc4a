/*
 * Runs twelve games at once, each on a thread of its own, and compares what they tell at the end.
 * Play builds a game from a seed, lets a Walker stroll at random for 20 s and puts the outcome
 * into a text, so state leaking between games would show as a difference.
 */
using System.Linq;
using System.Threading;
using Xunit;

namespace Engine.Tests;

public class ParallelGamesTests
{
    private static readonly TypeCatalog _types = new(typeof(ParallelGamesTests).Assembly);
    /// <summary>
    /// One static field, but each game sees its own number.
    /// </summary>
    private static readonly PerGame<int> _steps = new();

    [Fact]
    public void Games_side_by_side_share_nothing_and_repeat_from_their_seed()
    {
        var stories = new string[12];
        // Seeds repeat as 0, 1, 2, and each thread writes only its own slot, read after Join.
        var threads = Enumerable.Range(0, stories.Length).Select(i => new Thread(() => stories[i] = Play(seed: (ulong)i % 3))).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());

        Assert.Equal(3, stories.Distinct().Count());
        Assert.All(stories, (story, i) => Assert.Equal(stories[i % 3], story));
        Assert.False(Game.IsRunning);
    }

    private static string Play(ulong seed)
    {
        using var host = new HeadlessHost();
        using var game = new Game(host, _types, seed);
        var walker = new GameObject("walker").AddComponent<Walker>();
        host.Run(game, seconds: 20);
        Preferences.Set("steps", _steps.Value);
        return $"{walker.transform.Position.X} after {Preferences.GetInt("steps")} steps "
            + $"and {Clock.FrameCount} frames, as number {walker.Id}";
    }

    private sealed class Walker : Component
    {
        protected override void OnFrame()
        {
            _steps.Value++;
            transform.Position += new System.Numerics.Vector3(Chance.Range(-1f, 1f), 0, 0);
        }
    }
}
