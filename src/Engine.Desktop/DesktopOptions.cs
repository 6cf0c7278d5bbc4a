using System;
using System.Globalization;
using System.IO;

namespace Engine.Desktop;

/// <summary>What was asked for on the command line.</summary>
public sealed record DesktopOptions
{
    public const string Help = """
          --scene NAME      open this scene, popup or template alone
          --size 720x1280   size of the window, for this run only
          --data DIR        keep settings, saved games and logs in this folder
          --level N         start as a player who has just reached level N
          --date 2027-03-05 start the clocks on that day, at noon or at a time such as 2027-03-05T23:58
                            (without --data, these two play in a folder that is thrown away)
          --seed N          use this random seed
          --check           read all assets, name what is missing or broken, and exit
          --script FILE     play the steps in a file
          --fast            play the script as fast as the machine can
          --help            show this list
        """;

    private const int HighestLevel = 9999;

    public string? Scene { get; init; }

    public (int Width, int Height)? Size { get; init; }

    public string? DataFolder { get; init; }

    public int? Level { get; init; }

    /// <summary>In local time.</summary>
    public DateTime? Date { get; init; }

    /// <summary>A made-up player or day must not get into the real player's saved game.</summary>
    public bool NeedsThrowawayFolder => DataFolder is null && (Level is not null || Date is not null);

    public bool IsHelp { get; init; }

    public ulong? Seed { get; init; }

    public bool IsCheck { get; init; }

    public string? Script { get; init; }

    public bool IsFast { get; init; }

    /// <summary>Where the game may write.</summary>
    public Folders GetFolders(string title)
        => DataFolder is { } folder ? Folders.Below(Path.GetFullPath(folder)) : Folders.ForUser(title);

    /// <summary>Throws a <see cref="FormatException"/> that names what it doesn't understand.</summary>
    public static DesktopOptions Parse(ReadOnlySpan<string> arguments)
    {
        var options = new DesktopOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            options = name switch
            {
                "--check" => options with { IsCheck = true },
                "--help" or "-h" => options with { IsHelp = true },
                "--fast" => options with { IsFast = true },
                "--scene" => options with { Scene = Next(arguments, ref i) },
                "--data" => options with { DataFolder = Next(arguments, ref i) },
                "--script" => options with { Script = Next(arguments, ref i) },
                "--size" => options with { Size = ParseSize(Next(arguments, ref i)) },
                "--level" => options with { Level = ParseLevel(Next(arguments, ref i)) },
                "--date" => options with { Date = ParseDate(Next(arguments, ref i)) },
                "--seed" => options with { Seed = ParseSeed(Next(arguments, ref i)) },
                _ => throw new FormatException($"There is no option {name}."),
            };
        }
        return options.IsFast && options.Script is null ? throw new FormatException("--fast needs a --script.") : options;
    }

    private static string Next(ReadOnlySpan<string> arguments, ref int i)
        => i + 1 < arguments.Length && !string.IsNullOrWhiteSpace(arguments[i + 1])
            ? arguments[++i]
            : throw new FormatException($"{arguments[i]} needs a value.");

    private static int ParseLevel(string text)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var level) && level is >= 1 and <= HighestLevel
            ? level
            : throw new FormatException($"\"{text}\" is no level from 1 to {HighestLevel}.");

    private static DateTime ParseDate(string text)
        => DateTime.TryParseExact(text.Contains('T') ? text : text + "T12:00", "yyyy-MM-dd'T'HH:mm", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeLocal, out var date) && date.Year is >= 2000 and < 3000
            ? date
            : throw new FormatException($"\"{text}\" is no date such as 2027-03-05.");

    private static (int Width, int Height) ParseSize(string text)
        => text.Split('x') is [var width, var height] && IsLength(width, out var x) && IsLength(height, out var y)
            ? (x, y)
            : throw new FormatException($"\"{text}\" is no size such as 720x1280.");

    private static bool IsLength(string text, out int length)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out length) && length is >= 64 and <= 16384;

    private static ulong ParseSeed(string text)
        => ulong.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var seed) ? seed
            : throw new FormatException($"\"{text}\" is no seed: it takes a whole number.");
}
