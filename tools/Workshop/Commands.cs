using System;
using System.IO;
using System.Linq;
using Path = System.IO.Path;

namespace Workshop;

internal static class Commands
{
    private const int Games = 80;

    private const string Help = """
        make THEME...     write the best candidate of tools/Workshop/Themes/THEME.txt to out/levels
        ship THEME...     the same, but as that level of the map, and record a win
        record [LEVEL...] record a win of these levels of the map, or of all, for the tests
        show LEVEL...     the board and the numbers of a level of the map, or of a file
        show              all levels of the map, a line for each zone
        tune LEVEL...     set its moves and its scores for stars by playing it
        stars LEVEL...    set only its scores for stars
        sheet ZONE        draw the zone's boards side by side, to out
        play LEVEL        open it in a window; further options are those of the game
        watch LEVEL       the same, and the careful player plays
        match3 make       write the Match-3 levels from their sketches, set their moves, and record a win of each
        match3 play N     open Match-3 level N in a window
        """;

    private static readonly string _winsFile = Path.Combine("tests", "Workshop.Tests", "Wins.txt");

    private enum Change { None, Stars, MovesAndStars }

    public static int Run(string[] args)
    {
        if (args is ["match3", "make"])
            return MatchThree.Workshop.LevelWriter.MakeAll();
        if (args is ["match3", "play", var number, .. var rest])
            return MatchThree.Workshop.LevelWriter.Open(int.Parse(number), rest);
        if (args is [("play" or "watch") and var how, var level, .. var options])
            return LevelScene.Open([level], isWatched: how == "watch", options);
        if (args is ["sheet", var zone])
            return Sheet.Draw(int.Parse(zone));
        using var table = new Table();
        switch (args)
        {
            case ["make", .. var themes]: Make(themes, ships: false); break;
            case ["ship", .. var themes]: Make(themes, ships: true); break;
            case ["record"]: Record(LevelFile.GetShipped()); break;
            case ["record", .. var levels]: Record(levels); break;
            case ["show"]: ShowZones(); break;
            case ["show", .. var levels]: Show(levels, Change.None); break;
            case ["stars", .. var levels]: Show(levels, Change.Stars); break;
            case ["tune", .. var levels]: Show(levels, Change.MovesAndStars); break;
            default: Console.WriteLine(Help); return 1;
        }
        return 0;
    }

    /// <summary>Each theme on a core of its own.</summary>
    private static void Make(string[] themes, bool ships)
    {
        Tables.Run(themes, (table, name) =>
        {
            var report = MakeOne(table, name, ships ? LevelFile.GetPath(name) : Path.Combine("out", "levels", $"{name}.txt"));
            Console.WriteLine(report);
            return report;
        });
        if (ships)
            Record(themes);
    }

    private static string MakeOne(Table table, string name, string file)
    {
        try
        {
            var theme = Theme.Load(Path.Combine("tools", "Workshop", "Themes", $"{name}.txt"));
            if (new Contest(table, theme, LevelFile.GetNumber(name)).FindBest() is not { } verdict)
                return $"{name}: {theme.Idea} The cars can't be dealt.";
            LevelFile.Save(file, verdict.Candidate.Level);
            return Report.Write(name, verdict);
        }
        catch (FormatException fault)
        {
            return $"{name}: {fault.Message}";
        }
    }

    /// <summary>Keeps the recorded wins of all other levels.</summary>
    private static void Record(string[] names)
    {
        names = Array.FindAll(names, static name => File.Exists(LevelFile.GetPath(name)));
        var found = Tables.Run(names, static (table, name)
            => RecordedWin.Find(table, LevelFile.Load(LevelFile.GetPath(name)).Serialize(), LevelFile.GetNumber(name)));
        foreach (var (name, _) in names.Zip(found).Where(static one => one.Second is null))
            Console.WriteLine($"{name}: no win was found.");
        var wins = found.OfType<RecordedWin>().UnionBy(File.ReadLines(_winsFile).Select(RecordedWin.Parse), static win => win.Level);
        File.WriteAllLines(_winsFile, [.. wins.OrderBy(static win => win.Level).Select(static win => win.ToString())]);
    }

    private static void Show(string[] names, Change change)
    {
        foreach (var (name, verdict) in names.Zip(Judge(names, change)))
            Console.WriteLine(Report.Write(name, verdict));
    }

    private static void ShowZones()
    {
        var verdicts = Judge(LevelFile.GetShipped(), Change.None);
        foreach (var zone in verdicts.Chunk(LevelFile.LevelsPerZone).Append(verdicts))
            Console.WriteLine(Report.Summarise(zone));
    }

    private static Verdict[] Judge(string[] names, Change change) => Tables.Run(names, (table, name) =>
    {
        var path = LevelFile.GetPath(name);
        var candidate = new Candidate(table, LevelFile.Load(path), LevelFile.GetNumber(name), Games);
        if (change == Change.MovesAndStars)
            candidate.TuneMoves();
        var verdict = candidate.Judge(table, setsStars: change != Change.None);
        if (change != Change.None)
            LevelFile.Save(path, candidate.Level);
        return verdict;
    });
}
