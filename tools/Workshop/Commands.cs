using System;
using System.Linq;
using Nimbril;
using Path = System.IO.Path;

namespace Workshop;

internal static class Commands
{
    private const int Candidates = 160;
    private const int Finalists = 12;
    private const int Kept = 3;
    private const int QuickGames = 6;
    private const int Games = 80;

    private const string Help = """
        make THEME...     write the best candidates of tools/Workshop/Themes/THEME.txt to out/levels
        show LEVEL...     the board and the numbers of a level of the map, or of a file
        tune LEVEL...     set its moves and its scores for stars by playing it
        play LEVEL        open it in a window; further options are those of the game
        watch LEVEL       the same, and the careful player plays
        """;

    public static int Run(string[] args)
    {
        if (args is ["play" or "watch", _, .. var options])
            return LevelScene.Open(options);
        using var table = new Table();
        switch (args)
        {
            case ["make", .. var themes]: Array.ForEach(themes, theme => Make(table, theme)); break;
            case ["show", .. var levels]: Show(levels, isTuned: false); break;
            case ["tune", .. var levels]: Show(levels, isTuned: true); break;
            default: Console.WriteLine(Help); return 1;
        }
        return 0;
    }

    private static void Make(Table table, string name)
    {
        var theme = Theme.Load(Path.Combine("tools", "Workshop", "Themes", $"{name}.txt"));
        var number = LevelFile.GetNumber(name);
        var aim = Aim.Of(number);
        var levels = Enumerable.Range(1, Candidates).Select(seed => new LevelMaker(theme, new Random(number * Candidates + seed)).Make())
            .OfType<LevelData>().DistinctBy(static level => level.Serialize()).ToArray();
        levels = [.. Play(levels, QuickGames).Take(Finalists).Select(static candidate => candidate.Level)];
        Console.WriteLine($"{name}: {theme.Idea}{(levels.Length == 0 ? " The cars can't be dealt." : "")}");

        var place = 0;
        foreach (var candidate in Play(levels, Games).Take(Kept))
        {
            candidate.Level.HardLevel = LevelConfig.IsHardLevel(number);
            candidate.Tune(table);
            var file = Path.Combine("out", "levels", $"{name}-{++place}.txt");
            LevelFile.Save(file, candidate.Level);
            if (place == 1)
                Console.WriteLine(Report.Write(file, candidate));
        }

        IOrderedEnumerable<Candidate> Play(LevelData[] levels, int games)
            => Tables.Run(levels, (other, level) => new Candidate(other, level, aim, number, games))
                .OrderByDescending(static candidate => candidate.Value);
    }

    private static void Show(string[] names, bool isTuned)
    {
        foreach (var report in Tables.Run(names, (table, name) => Show(table, name, isTuned)))
            Console.WriteLine(report);
    }

    private static string Show(Table table, string name, bool isTuned)
    {
        var path = LevelFile.GetPath(name);
        var level = LevelFile.Load(path);
        var number = LevelFile.GetNumber(name);
        var candidate = new Candidate(table, level, Aim.Of(number), number, Games);
        if (isTuned)
        {
            candidate.Tune(table);
            LevelFile.Save(path, level);
        }
        return Report.Write(name, candidate);
    }
}
