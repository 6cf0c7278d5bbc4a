using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text.Json.Nodes;
using Engine;
using Nimbril;

namespace Game.Tests;

/// <summary>A test with a game of its own: headless, in virtual time, with a folder of its own.</summary>
public abstract class GameTest : IDisposable
{
    private static readonly TypeCatalog _types = new(typeof(Manager).Assembly, typeof(GameTest).Assembly);

    /// <param name="withShippedAssets">All that comes with the game lies behind the files that the test makes up.</param>
    protected GameTest(bool withShippedAssets = false)
    {
        // A test that fails in its constructor is never disposed of.
        if (Engine.Game.IsRunning)
            Engine.Game.Current.Dispose();
        Host = new HeadlessHost(withShippedAssets ? new ChangedAssets(Assets, FolderAssets.BesideProgram()) : Assets);
        Game = new Engine.Game(Host, _types);
    }

    protected MemoryAssets Assets { get; } = new();

    protected HeadlessHost Host { get; }

    protected Engine.Game Game { get; private set; }

    protected void Step(double seconds = 1 / 60.0) => Host.Step(Game, seconds);

    /// <param name="time">As the device shows it, where summer time may begin or end until then.</param>
    protected virtual void SetClock(DateTime time) => Host.WallClockOffset += time.ToUniversalTime() - Clock.UtcNow;

    /// <summary>
    /// Bytes, in the thriftiest of some rounds: what the runtime collects meanwhile leaves a rest that counts as allocated.
    /// </summary>
    protected long CountAllocated(double seconds) => CountAllocated(() => Host.Run(Game, seconds));

    /// <inheritdoc cref="CountAllocated(double)"/>
    protected static long CountAllocated(Action use)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 3 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            use();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    /// <summary>Closes the window, and starts a new game on the same files.</summary>
    /// <param name="meanwhile">Happens while no game runs.</param>
    protected void RestartGame(Action? meanwhile = null)
    {
        Game.Finish();
        Game.Dispose();
        meanwhile?.Invoke();
        Game = new Engine.Game(Host, _types);
        Game.Scenes.Load(Scenes.Loading);
    }

    /// <summary>From the next start on, levels play without tutorials and dialogues.</summary>
    /// <param name="json">More remote values that take the place of the shipped ones.</param>
    protected static void SkipTeaching(string json = "{}")
    {
        var values = JsonNode.Parse(json)!.AsObject();
        values.TryAdd("skip_tutorial_to_level", 100000);
        values.TryAdd("optimize_tutorial", true);
        var path = FileHelper.GetPath(LocalRemoteConfig.Filename);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        File.WriteAllText(path, values.ToJsonString());
    }

    /// <summary>Touches the middle of a part of the interface, as a player does.</summary>
    protected void Tap(GameObject target) => TapAt(target.Rect!.ToWorld(new Vector3(target.Rect.Rect.Center, 0)));

    /// <param name="position">In the world.</param>
    protected void TapAt(Vector3 position)
    {
        var place = Camera.Main!.WorldToScreen(position);
        Host.Input.Down(place);
        Step();
        Host.Input.Up(place);
        Step();
    }

    private sealed class ChangedAssets(AssetFiles changes, AssetFiles shipped) : AssetFiles
    {
        public override byte[]? Read(string path) => changes.Read(path) ?? shipped.Read(path);

        public override IEnumerable<string> List(string folder)
            => changes.List(folder).Union(shipped.List(folder)).Order(StringComparer.Ordinal);
    }

    public void Dispose()
    {
        Game.Dispose();
        Host.DeleteFiles();
        GC.SuppressFinalize(this);
    }
}
