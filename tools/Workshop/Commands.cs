/*
 * Turns a command line into work on level files, and gives back a number that is 1 after a mistake
 * or an unknown command. Run catches what the user did wrong, and Execute finds the command by
 * matching the words. Commands that open a window or draw a sheet are answered first; for the
 * others the options are taken out, ranges are spread out, and a Table is made before a level is
 * read. The commands that change levels save them before they call Record or Show, because both
 * load the files again.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Nimbril;
using Path = System.IO.Path;

namespace Workshop;

internal static class Commands
{
    /// <summary>
    /// The careful player plays so many games in all, and the casual player half as many, 150.
    /// Candidate.Play then chooses the moves from the careful ones.
    /// </summary>
    private const int TuningGames = 300;

    /// <summary>So many levels are shown in a table.</summary>
    private const int FirstTable = 5;

    /// <summary>
    /// Printed when no pattern in Execute fits, which also happens with no words at all; the result
    /// is then 1.
    /// </summary>
    private const string Help = """
        make THEME...     write the best deal of tools/Workshop/Themes/THEME.txt to out/levels
        ship THEME...     the same, but as that level of the map, and record a win; one that misses its aim only with --anyway
        improve LEVEL...  deal a few cars of a level of the map anew, again and again, and keep what makes it better
        try LEVEL MOVE... print the board after these moves, each the number of a lane; --seed N deals other cars
        show LEVEL...     the board and the numbers of a level of the map, or of a file
        show 16-30        a line for each of these levels; ranges work with all commands
        show              all levels of the map by zones
        plan LEVEL...     show how they are for a player who thinks three cars ahead
        tune LEVEL...     set its moves and its scores for stars by playing it
        stars LEVEL...    set only its scores for stars
        record [LEVEL...] record a win of these levels of the map, or of all, for the tests
        sheet ZONE        draw the zone's boards side by side, to out
        play LEVEL        open it in a window; further options are those of the game
        watch LEVEL       the same, and the careful player plays
        match3 make       write the Match-3 levels from their sketches, set their moves, and record a win of each
        match3 play N     open Match-3 level N in a window

        --threads N       use so many processors, not a quarter of them
        """;

    /// <summary>Neither the games that find a better deal nor those by which levels are shown.</summary>
    private const int FirstSeedOfRivals = 200_001;

    /// <summary>
    /// Relative, like the paths of themes and levels, so the program has to be started in the
    /// folder that holds tests, tools and assets.
    /// </summary>
    private static readonly string _winsFile = Path.Combine("tests", "Workshop.Tests", "Wins.txt");

    /// <summary>
    /// Exceptions that IsMistake doesn't name pass through, with their stack trace.
    /// </summary>
    public static int Run(string[] args)
    {
        try
        {
            return Execute(args);
        }
        catch (Exception mistake) when (IsMistake(mistake))
        {
            Console.WriteLine(mistake.Message);
            return 1;
        }
    }

    /// <summary>Of whoever typed the command or wrote the file, who needs no stack trace.</summary>
    private static bool IsMistake(Exception exception) => exception is FormatException or FileNotFoundException;

    private static int Execute(string[] args)
    {
        // These patterns come before TakeOption, so that everything after the level reaches the
        // game untouched: in "play 12 --seed 5" the seed is an option of the game, not of this
        // program.
        if (args is ["match3", "make"])
            return MatchThree.Workshop.LevelWriter.MakeAll();
        if (args is ["match3", "play", var number, .. var rest])
            return MatchThree.Workshop.LevelWriter.Open(ToNumber(number), rest);
        if (args is [("play" or "watch") and var how, var level, .. var options])
            return LevelScene.Open([level], isWatched: how == "watch", options);
        if (args is ["sheet", var zone])
            return Sheet.Draw(ToNumber(zone));
        // With 16 processors this is 4. Below four the division gives 0, which Max raises to 1.
        var threads = TakeOption(ref args, "--threads", Math.Max(1, Environment.ProcessorCount / 4));
        // 0 stands for no seed given, so "--seed 0" is the same as leaving it out.
        var seed = TakeOption(ref args, "--seed", 0);
        // Every remaining word goes through this, the command too. "12-heart" stays whole because
        // "heart" is no number, while "try 12 1-3" plays the lanes 1, 2 and 3.
        args = [.. args.SelectMany(Expand)];
        // Levels can only be read where a game runs.
        using var table = new Table();
        if (args is ["try", var tried, .. var moves])
        {
            var numberOfTried = LevelFile.GetNumber(tried);
            // With one seed for all levels, the colours would come in the same order everywhere.
            Console.WriteLine(Attempt.Run(table, LevelFile.Load(LevelFile.GetPath(tried)), numberOfTried,
                seed == 0 ? numberOfTried : seed, Array.ConvertAll(moves, ToNumber)));
            return 0;
        }
        using var tables = new Tables(threads);
        switch (args)
        {
            case ["make", .. var themes]: return Make(tables, themes, ships: false, anyway: false);
            // The flag may stand anywhere among the themes. Except also drops repeated names, so
            // "ship 12 12" makes level 12 once.
            case ["ship", .. var themes]: return Make(tables, [.. themes.Except(["--anyway"])], ships: true, themes.Contains("--anyway"));
            case ["plan", .. var levels]: Plan(tables, levels); break;
            case ["improve", .. var levels]: Improve(tables, levels); break;
            // The bare word has to stand before the pattern with a rest, which matches an empty
            // rest as well. The same goes for "show" below.
            case ["record"]: Record(tables, LevelFile.GetShipped()); break;
            case ["record", .. var levels]: Record(tables, levels); break;
            case ["show"]: ShowZones(tables); break;
            case ["show", .. var levels]: Show(tables, levels); break;
            case ["stars", .. var levels]: Tune(tables, levels, setsMoves: false); break;
            case ["tune", .. var levels]: Tune(tables, levels, setsMoves: true); break;
            default: Console.WriteLine(Help); return 1;
        }
        return 0;
    }

    /// <summary>16-18 stands for 16 17 18.</summary>
    private static IEnumerable<string> Expand(string name)
        => name.Split('-') is [var first, var last] && int.TryParse(first, out var from) && int.TryParse(last, out var to)
            ? Enumerable.Range(from, to - from + 1).Select(static number => $"{number}")
            : [name];

    /// <summary>
    /// Null counts as no number, which is how an option without a value is found out. Run prints
    /// the message, or Make does for a theme's own mistakes.
    /// </summary>
    private static int ToNumber(string? text)
        => int.TryParse(text, out var number) ? number : throw new FormatException($"A number is needed in place of \"{text}\".");

    /// <summary>
    /// Removes the option and its value from the caller's array: "show 12 --threads 4" gives 4 and
    /// leaves "show 12". Only the first occurrence is taken.
    /// </summary>
    private static int TakeOption(ref string[] args, string name, int otherwise)
    {
        var index = Array.IndexOf(args, name);
        if (index < 0)
            return otherwise;
        var value = ToNumber(args.ElementAtOrDefault(index + 1));
        // The slice can't begin beyond the end, since ToNumber has already thrown if nothing
        // follows the name.
        args = [.. args[..index], .. args[(index + 2)..]];
        return value;
    }

    /// <summary>1 when a level misses its aim.</summary>
    private static int Make(Tables tables, string[] themes, bool ships, bool anyway)
    {
        var shipped = new List<string>();
        var isGood = true;
        foreach (var name in themes)
        {
            // Caught for each theme, so that one bad file doesn't cost the results of the themes
            // after it.
            try
            {
                // Checked before the contest, which plays a great many games.
                if (ships && LevelFile.GetNumber(name) > LevelConfig.MaxLevel)
                    throw new FormatException($"The map ends with level {LevelConfig.MaxLevel}, as LevelConfig.json says.");
                var verdict = MakeOne(tables, name);
                var meetsAim = verdict.Misses.Count == 0;
                // One miss makes the final result 1, even if --anyway ships the level.
                isGood &= meetsAim;
                Console.WriteLine(Report.Write(name, verdict));
                LevelFile.Save(Path.Combine("out", "levels", $"{name}.txt"), verdict.Level);
                if (!ships)
                    continue;
                if (meetsAim || anyway)
                {
                    LevelFile.Save(LevelFile.GetPath(name), verdict.Level);
                    shipped.Add(name);
                }
                else
                {
                    Console.WriteLine($"{name} was not shipped.\n");
                }
            }
            catch (Exception mistake) when (IsMistake(mistake))
            {
                Console.WriteLine($"{name}: {mistake.Message}");
                isGood = false;
            }
        }
        // Waits until the files are saved, since Record reads the levels from them. After "make"
        // the list is empty and nothing is recorded.
        Record(tables, [.. shipped]);
        return isGood ? 0 : 1;
    }

    private static Verdict MakeOne(Tables tables, string name)
    {
        var number = LevelFile.GetNumber(name);
        var theme = Theme.Load(GetThemeFile(name));
        var level = new Contest(tables, theme, number).FindBest()
            ?? throw new FormatException($"{theme.Idea} The cars can't be dealt.");
        // The contest sets the final number of moves at its end, so the scores have to be set
        // after it, and the verdict has to come after both.
        Scores.SetStars(tables, level, number);
        return Verdict.Judge(tables, [(number, level)])[0];
    }

    /// <summary>How the levels are for somebody who thinks three cars ahead.</summary>
    private static void Plan(Tables tables, string[] names)
    {
        var results = Plan(tables, [.. names.Select(static name => (LevelFile.GetNumber(name), LevelFile.Load(LevelFile.GetPath(name))))]);
        Console.WriteLine("level  wins left close");
        foreach (var (name, result) in names.Zip(results))
            Console.WriteLine($"{name,5}{result.Wins,6:P0}{result.Left,5:P0}{result.Close,6:P0}");
        // The plain mean of the rows above, in which each level counts the same.
        Console.WriteLine($"  all{results.Average(static one => one.Wins),6:P0}{results.Average(static one => one.Left),5:P0}"
            + $"{results.Average(static one => one.Close),6:P0}");
    }

    private static Result[] Plan(Tables tables, (int Number, LevelData Level)[] levels)
    {
        const int Games = 24;
        // Each level gets the same seeds, 200001 to 200024, so that two versions of a level meet
        // the same ones.
        var tries = levels.Select(static one => (one.Number, Text: one.Level.Serialize()))
            .SelectMany(static level => Enumerable.Range(FirstSeedOfRivals, Games).Select(seed => (level.Number, level.Text, Seed: seed)));
        // Relies on Run returning the plays in the order of the tries: of 48 plays for two levels,
        // the first 24 belong to the first. Chunk must therefore use the same count as the range
        // of seeds.
        return [.. tables.Run(tries, static (table, game) => PlanningPlayer.Play(table, game.Text, game.Number, game.Seed)).Chunk(Games)
            .Zip(levels, static (plays, one) => Result.OfGoodPlayers(plays, one.Level.MoveCount))];
    }

    private static void Improve(Tables tables, string[] names)
    {
        var improved = new List<string>();
        foreach (var name in names)
        {
            var (path, number) = (LevelFile.GetPath(name), LevelFile.GetNumber(name));
            // Loaded apart from the level given to the contest, which changes the moves of the
            // object it gets. With one shared object the old level would no longer be as it was in
            // the file.
            var old = LevelFile.Load(path);
            if (new Contest(tables, Theme.Load(GetThemeFile(name)), number).Improve(LevelFile.Load(path)) is not { } level)
                continue;
            Scores.SetStars(tables, level, number);
            // The contest chose the new level by games with seeds from 1 to 300, where it may have
            // been lucky. Both versions are judged by seeds that had no part in that choice.
            var verdicts = Verdict.Judge(tables, [(number, old), (number, level)], FirstSeedOfRivals);
            Console.WriteLine(string.Join('\n', verdicts.Select(Report.WriteLine)));
            var plans = Plan(tables, [(number, old), (number, level)]);
            Console.WriteLine($"      thinking ahead: close {plans[0].Close:P0} -> {plans[1].Close:P0}, "
                + $"left {plans[0].Left:P0} -> {plans[1].Left:P0}");
            // A tie is not enough for a player who thinks ahead: if close rises from 40% to 45%
            // but left stays at 20%, the old file is kept.
            if (!verdicts[1].IsAsGoodAs(verdicts[0]) || plans[1].Close <= plans[0].Close || plans[1].Left >= plans[0].Left)
                continue;
            LevelFile.Save(path, level);
            improved.Add(name);
        }
        Record(tables, [.. improved]);
    }

    private static string GetThemeFile(string name) => Path.Combine("tools", "Workshop", "Themes", $"{name}.txt");

    /// <summary>Keeps the recorded wins of all other levels.</summary>
    private static void Record(Tables tables, string[] names)
    {
        // Make and Improve also call this when they have saved nothing; the file of wins then
        // stays untouched.
        if (names.Length == 0)
            return;
        var found = tables.Run(names, static (table, name)
            => RecordedWin.Find(table, LevelFile.Load(LevelFile.GetPath(name)).Serialize(), LevelFile.GetNumber(name)));
        // Null means that no win turned up. A win that the file already holds for this level is
        // kept.
        foreach (var (name, _) in names.Zip(found).Where(static one => one.Second is null))
            Console.WriteLine($"{name}: no win was found.");
        // UnionBy keeps the first of each level, so the new wins must come before those of the
        // file: a new 12 with an old 12 and 13 gives the new 12 and the old 13.
        var wins = found.OfType<RecordedWin>().UnionBy(File.ReadLines(_winsFile).Select(RecordedWin.Parse), static win => win.Level);
        // The list is complete before writing begins, which it must be, because ReadLines reads
        // the same file only as the wins are asked for.
        File.WriteAllLines(_winsFile, [.. wins.OrderBy(static win => win.Level).Select(static win => win.ToString())]);
    }

    private static void Tune(Tables tables, string[] names, bool setsMoves)
    {
        foreach (var name in names)
        {
            var (path, number) = (LevelFile.GetPath(name), LevelFile.GetNumber(name));
            var level = LevelFile.Load(path);
            // The candidate holds this very level and sets its MoveCount while it is rated.
            // SetStars follows, so that the scores fit the new moves.
            if (setsMoves)
                Candidate.Play(tables, [new Candidate(level, number)], TuningGames);
            Scores.SetStars(tables, level, number);
            LevelFile.Save(path, level);
        }
        Show(tables, names);
    }

    private static void Show(Tables tables, string[] names)
    {
        // Four names give four full reports, each printed as soon as its level is judged; five
        // give a table, which appears when all are done.
        if (names.Length < FirstTable)
        {
            foreach (var name in names)
                Console.WriteLine(Report.Write(name, Judge(tables, [name])[0]));
            return;
        }
        var levels = Judge(tables, names);
        Console.WriteLine(Report.Header);
        foreach (var level in levels)
            Console.WriteLine(Report.WriteLine(level));
        Console.WriteLine(Report.Summarise(levels));
    }

    /// <summary>All of them, and those that miss their aim once more, the worst first.</summary>
    private static void ShowZones(Tables tables)
    {
        // ToArray keeps the verdicts, which are gone through more than once below; a lazy sequence
        // would judge the levels anew each time.
        var zones = LevelFile.GetShipped().Chunk(LevelFile.LevelsPerZone).Select(zone => Judge(tables, zone)).ToArray();
        // The last entry joins the zones into one, so the final line sums up the whole map.
        foreach (var zone in zones.Append([.. zones.SelectMany(static zone => zone)]))
            Console.WriteLine(Report.Summarise(zone));
        Console.WriteLine($"\nWhat misses its aim, the worst first\n{Report.Header}");
        foreach (var level in zones.SelectMany(static zone => zone).Where(static level => level.Misses.Count > 0)
            .OrderByDescending(static level => level.Distance))
            Console.WriteLine(Report.WriteLine(level));
    }

    private static Verdict[] Judge(Tables tables, string[] names)
        => Verdict.Judge(tables, [.. names.Select(static name => (LevelFile.GetNumber(name), LevelFile.Load(LevelFile.GetPath(name))))]);
}
