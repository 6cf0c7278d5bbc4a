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
        show              all levels of the map, a line for each zone
        tune LEVEL...     set its moves and its scores for stars by playing it
        stars LEVEL...    set only its scores for stars
        sheet ZONE        draw the zone's boards side by side, to out
        play LEVEL        open it in a window; further options are those of the game
        watch LEVEL       the same, and the careful player plays
        match3 make       write the Match-3 levels from their sketches, set their moves, and record a win of each
        match3 play N     open Match-3 level N in a window
        """;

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
            case ["make", .. var themes]: Array.ForEach(themes, theme => Make(table, theme)); break;
            case ["show"]: ShowZones(); break;
            case ["show", .. var levels]: Show(levels, Change.None); break;
            case ["stars", .. var levels]: Show(levels, Change.Stars); break;
            case ["tune", .. var levels]: Show(levels, Change.MovesAndStars); break;
            default: Console.WriteLine(Help); return 1;
        }
        return 0;
    }

    private static void Make(Table table, string name)
    {
        var theme = Theme.Load(Path.Combine("tools", "Workshop", "Themes", $"{name}.txt"));
        var number = LevelFile.GetNumber(name);
        var levels = Enumerable.Range(1, Candidates).Select(seed => new LevelMaker(theme, new Random(number * Candidates + seed)).Make())
            .OfType<LevelData>().DistinctBy(static level => level.Serialize()).ToArray();
        levels = [.. Play(levels, QuickGames).Take(Finalists).Select(static candidate => candidate.Level)];
        Console.WriteLine($"{name}: {theme.Idea}{(levels.Length == 0 ? " The cars can't be dealt." : "")}");

        var place = 0;
        foreach (var candidate in Play(levels, Games).Take(Kept))
        {
            candidate.Level.HardLevel = LevelConfig.IsHardLevel(number);
            candidate.TuneMoves();
            var verdict = candidate.Judge(table, setsStars: true);
            var file = Path.Combine("out", "levels", $"{name}-{++place}.txt");
            LevelFile.Save(file, candidate.Level);
            if (place == 1)
                Console.WriteLine(Report.Write(file, verdict));
        }

        IOrderedEnumerable<Candidate> Play(LevelData[] levels, int games)
            => Tables.Run(levels, (other, level) => new Candidate(other, level, number, games))
                .OrderByDescending(static candidate => candidate.Value);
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
