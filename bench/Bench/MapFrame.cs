using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;

/// <summary>
/// A frame of the home screen while the map scrolls up and down between the two zones of the newest district, with the countdown
/// of an event on it. It must allocate nothing, and take as long for a player at level 300 as for one at level 30.
/// </summary>
[MemoryDiagnoser]
public class MapFrame
{
    private DrawingHost _host = null!;
    private Game _game = null!;
    private RollSaga _roll = null!;
    private float _top;
    private int _frame;

    [Params(30, 300)]
    public int Levels { get; set; }

    [GlobalSetup]
    public void Start()
    {
        _host = new DrawingHost(new LevelCount(Levels));
        _game = new Game(_host, new TypeCatalog(typeof(MainGame).Assembly));
        GamePrefs.Init(new Nimbril.SavedGame.GameData());
        GamePrefs.SetMaxLevel(Levels);
        GamePrefs.CurrentLevel = Levels;
        // Or their counter would write a new time every second.
        GamePrefs.FreeTickets = 99;
        GamePrefs.RushUnlocked = true;
        _game.Scenes.Load(Scenes.MainMenu);
        _host.Run(_game, seconds: 3);
        var countdowns = _game.Scenes.Active.Roots.Concat(_game.Scenes.Kept.Roots)
            .SelectMany(static root => root.GetComponentsInChildren<CountdownBehaviour>()).Where(static count => !count.Finished).ToList();
        if (countdowns is [])
            throw new InvalidOperationException("No countdown runs.");
        // Hours of the game pass in a run, and in its last hour a countdown has a new text to show every second.
        countdowns.ForEach(static count => count.FinishTime += TimeSpan.FromDays(3));
        _roll = PanelHelper.MainSaga!.GetComponent<RollSaga>()!;
        _top = -MapLayout.ZoneHeight * Configs.GetZoneIndex(Levels);
        for (var i = 0; i < 1200; i++)
            Frame();
    }

    [Benchmark, Limit(TimesFirstParams = 1.25, AllocatesNothing = true)]
    public void Frame()
    {
        _frame = (_frame + 1) % 400;
        _roll.GoToPosition(_top + MapLayout.ZoneHeight * Math.Abs(_frame - 200) / 200, null, 5);
        _host.Step(_game, 1 / 60.0);
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    /// <summary>The shipped files, but for the number of levels.</summary>
    private sealed class LevelCount(int count) : AssetFiles
    {
        private readonly FolderAssets _shipped = FolderAssets.BesideProgram();

        public override byte[]? Read(string path)
            => path == "config/LevelConfig.json" ? Encoding.UTF8.GetBytes($$"""{ "maxLevel": {{count}} }""") : _shipped.Read(path);

        public override IEnumerable<string> List(string folder) => _shipped.List(folder);
    }
}
