using System;
using System.IO;
using System.Linq;
using Nimbril;
using Path = System.IO.Path;

namespace Workshop;

/// <summary>A level's text as it lies in the assets: a line for each row of the board.</summary>
public static class LevelFile
{
    public const int LevelsPerZone = Configs.AMOUNTLEVEL_PERMAP;

    private const string BoardKey = ",i:[";

    /// <summary>The numbers of the map's levels.</summary>
    public static string[] GetShipped()
        => [.. Enumerable.InfiniteSequence(1, 1).Select(static number => $"{number}")
            .TakeWhile(static level => File.Exists(GetPath(level)))];

    public static string GetPath(string level)
        => File.Exists(level) ? level : Path.Combine("assets", "levels", "Classic", "Levels", $"{level}.txt");

    /// <summary>Themes and files are named after the level that they are for, as in 12 or 12-heart.</summary>
    public static int GetNumber(string name)
        => int.TryParse(string.Concat(Path.GetFileName(name).TakeWhile(char.IsDigit)), out var number) ? number
            : throw new FormatException($"\"{name}\" doesn't begin with the number of a level, as 12 and 12-heart do.");

    public static LevelData Load(string path)
        => LevelData.Deserialize(string.Concat(File.ReadLines(path).Select(static line => line.Trim())));

    public static void Save(string path, LevelData level)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, Write(level));
    }

    private static string Write(LevelData level)
    {
        var text = level.Serialize();
        var start = text.IndexOf(BoardKey, StringComparison.Ordinal) + BoardKey.Length;
        var end = text.IndexOf(']', start);
        var rows = text[start..end].Split(LevelData.CellSeparator).Chunk(level.Cells.GetLength(1))
            .Select(static row => string.Join(LevelData.CellSeparator, row));
        return $"{text[..start]}\n{string.Join($"{LevelData.CellSeparator}\n", rows)}\n{text[end..]}\n";
    }
}
