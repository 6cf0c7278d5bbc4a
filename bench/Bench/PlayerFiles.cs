using System.IO;
using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;

/// <summary>A player with 2,000 won levels. Loading may take 50 ms, saving 10 ms, most of which is the disk.</summary>
[MemoryDiagnoser]
public class PlayerFiles
{
    private HeadlessHost _host = null!;
    private Game _game = null!;

    [GlobalSetup]
    public void Start()
    {
        _host = new HeadlessHost();
        _game = new Game(_host, new TypeCatalog(typeof(Manager).Assembly));
        UserData.Init(null);
        for (var level = 1; level <= 2000; level++)
        {
            GamePrefs.SetStar(level, 1 + level % 3);
            GamePrefs.SetScores(level, 1000 + level * 7);
        }
        UserData.SaveLocal();
    }

    [Benchmark, Limit(Milliseconds = 50)]
    public void Load() => UserData.LoadDefaultLocal();

    [Benchmark, Limit(Milliseconds = 10)]
    public void Save()
    {
        GamePrefs.Coins++;
        GamePrefs.SetStar(1000, (GamePrefs.GetStar(1000) + 1) % 4);
        GamePrefs.SetScores(1000, GamePrefs.GetScores(1000) + 1);
        UserData.SaveLocal();
    }

    [GlobalCleanup]
    public void End()
    {
        _game.Dispose();
        Directory.Delete(_host.Folders.Data, recursive: true);
    }
}
