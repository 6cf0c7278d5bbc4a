using System;
using System.IO;
using System.Linq;
using Workshop;

namespace Puzzles;

internal static class Commands
{
    private const string Help = """
        make [N...]     deal the puzzles from their sketches, and keep the best of each with its solution
        prove [N...]    play every line of the shipped puzzles; fails when one has a shorter solution, none or too many
        """;

    private static readonly string _sketchFile = Path.Combine("tools", "Puzzles", "Sketches.txt");
    private static readonly string _winsFile = Path.Combine("tools", "Puzzles", "Wins.txt");

    public static int Run(string[] args)
    {
        if (args is not [("make" or "prove") and var command, .. var numbers])
        {
            Console.WriteLine(Help);
            return 1;
        }
        using var table = new Table();
        var sketches = Sketch.ReadAll(_sketchFile).Where(sketch => numbers.Length == 0 || numbers.Contains($"{sketch.Number}"));
        return sketches.Count(sketch => !(command == "make" ? Make(table, sketch) : Prove(table, sketch.Number))) == 0 ? 0 : 1;
    }

    private static bool Make(Table table, Sketch sketch)
    {
        var maker = new PuzzleMaker(table, sketch);
        var best = maker.Make();
        Console.WriteLine($"{sketch.Number} {sketch.Theme.Idea} {maker}");
        if (best is null)
            return false;
        LevelFile.Save(GetPath(sketch.Number), best.Puzzle.Level);
        Record(sketch.Number, best);
        return true;
    }

    private static bool Prove(Table table, int number)
    {
        var proof = Proof.Search(table, Puzzle.Read(LevelFile.Load(GetPath(number))));
        Console.WriteLine($"{number}: {proof}");
        return proof.Holds;
    }

    private static void Record(int number, Proof proof)
    {
        var others = File.Exists(_winsFile) ? File.ReadAllLines(_winsFile).Where(line => LevelFile.GetNumber(line) != number) : [];
        File.WriteAllLines(_winsFile, others.Append($"{number} {proof.Wins[0]}").OrderBy(LevelFile.GetNumber));
        Console.WriteLine($"{proof.Puzzle}\n{proof}\n");
    }

    private static string GetPath(int number) => Path.Combine("assets", "levels", "Classic", "BrainOut", $"{number}.txt");
}
