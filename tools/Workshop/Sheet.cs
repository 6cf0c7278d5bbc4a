/*
 * Makes one picture of all boards in a zone. Draw writes a script that goes from level to level
 * and takes a shot of each, has LevelScene run it, and lets Join lay the shots out in a grid. The
 * shots live in a temporary folder, so they must be joined before it is deleted.
 */
using System;
using System.IO;
using System.Linq;
using SkiaSharp;

namespace Workshop;

/// <summary>The boards of a zone side by side, as the game shows them at the first move.</summary>
internal static class Sheet
{
    private const int Columns = 5;
    /// <summary>
    /// Both the size asked of the game and that of a place in the grid.
    /// </summary>
    private const int Width = 450, Height = 800;

    public static int Draw(int zone)
    {
        // Zones count from 1. An index below zero gives null just as one past the end does, so
        // zone 0 is refused, too.
        var levels = LevelFile.GetShipped().Chunk(LevelFile.LevelsPerZone).ElementAtOrDefault(zone - 1)
            ?? throw new FormatException($"There is no zone {zone}.");
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            var pictures = Array.ConvertAll(levels, level => Path.Combine(folder, $"{level}.png"));
            var script = Path.Combine(folder, "script.txt");
            File.WriteAllLines(script, levels.Zip(pictures, static (level, picture)
                => $"until Level {level} started 60\nwait 0.6\nshot {picture}\nkey {LevelScene.NextKey}").Append("quit"));
            var status = LevelScene.Open(levels, isWatched: false,
                ["--fast", "--size", $"{Width}x{Height}", "--data", folder, "--script", script]);
            // After any other status no sheet is written, and the caller gets that status.
            if (status == 0)
                Join(pictures, Path.Combine("out", $"zone-{zone}.png"));
            return status;
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void Join(string[] pictures, string file)
    {
        // The division rounds up to whole rows: 11 pictures need (11 + 4) / 5 = 3.
        using var sheet = SKSurface.Create(new SKImageInfo(Columns * Width, (pictures.Length + Columns - 1) / Columns * Height));
        for (var i = 0; i < pictures.Length; i++)
        {
            using var picture = SKImage.FromEncodedData(pictures[i]);
            // Picture 7 goes to column 2 of row 1, at 900, 800.
            sheet.Canvas.DrawImage(picture, SKRect.Create(i % Columns * Width, i / Columns * Height, Width, Height),
                SKSamplingOptions.Default);
        }
        using var image = sheet.Snapshot();
        using var png = image.Encode();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, png.ToArray());
        Console.WriteLine(file);
    }
}
