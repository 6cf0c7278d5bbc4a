using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;

namespace Engine;

/// <summary>
/// A zip of drawings (<c>art/**.svg</c>), fonts and JSON files that may come from outside. It holds data only, and is read in memory, so
/// that no name in it ever becomes a path.
/// </summary>
public sealed class AssetBundle
{
    /// <summary>Of the zip, and of all that it holds together.</summary>
    public const int MaxBytes = 32 << 20;

    private const int MaxFiles = 2000;

    /// <summary>Of all its drawings together.</summary>
    private const int MaxPixels = 48 << 20;

    private static readonly string[] _kinds = [".svg", ".ttf", ".otf", ".json"];

    private readonly MemoryAssets _files = new();
    private readonly Dictionary<string, Sprite?> _sprites = [];

    private AssetBundle() { }

    /// <summary>False when it came with the game.</summary>
    public bool IsFromOutside { get; set; } = true;

    /// <summary>Works on any thread.</summary>
    /// <exception cref="InvalidDataException">It is no zip, too large, or holds what a bundle may not.</exception>
    public static AssetBundle Open(byte[] zip)
    {
        using var archive = new ZipArchive(new MemoryStream(zip));
        if (archive.Entries.Count > MaxFiles)
            throw new InvalidDataException($"it holds more than {MaxFiles} files");
        var bundle = new AssetBundle();
        long room = MaxBytes;
        float pixels = MaxPixels;
        foreach (var entry in archive.Entries.Where(static entry => !entry.FullName.EndsWith('/')))
        {
            var name = entry.FullName;
            if (name.Split('/').Any(static part => part is "" or "..") || !_kinds.Contains(Path.GetExtension(name)))
                throw new InvalidDataException($"\"{name}\" has no place in a bundle");
            if (entry.Length < 0 || (room -= entry.Length) < 0)
                throw new InvalidDataException($"it holds more than {MaxBytes} bytes");
            bundle._files.Add(name, Read(entry));
            if (bundle.FindFault(name) is { } fault)
                throw new InvalidDataException($"\"{name}\" is refused: {fault}");
            if (name.EndsWith(".svg", StringComparison.Ordinal) && (pixels -= SvgHeader.Parse(bundle.ReadBytes(name))!.PixelCount) < 0)
                throw new InvalidDataException($"its drawings have more than {MaxPixels} pixels");
        }
        return bundle;
    }

    /// <summary>Makes a bundle of all files below a folder, in haste and so not compressed; null when there is none.</summary>
    public static byte[]? Pack(AssetFiles assets, string folder)
    {
        var paths = assets.List(folder).ToList();
        if (paths.Count == 0)
            return null;
        var zip = new MemoryStream();
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create))
        {
            foreach (var path in paths)
            {
                using var entry = archive.CreateEntry(path[(folder.Length + 1)..], CompressionLevel.NoCompression).Open();
                entry.Write(assets.Read(path));
            }
        }
        return zip.ToArray();
    }

    private string? FindFault(string name) => Path.GetExtension(name) switch
    {
        ".svg" => PlainSvg.FindFault(ReadText(name)!),
        ".ttf" or ".otf" => PlainFont.FindFault(ReadBytes(name)),
        _ => null,
    };

    /// <summary>Null when it has no such file.</summary>
    public string? ReadText(string path) => _files.ReadText(path);

    /// <summary>Null when it has no such file.</summary>
    public byte[]? ReadBytes(string path) => _files.Read(path);

    /// <summary>By its path below "art" without the ending; null when it has no such drawing.</summary>
    public Sprite? GetSprite(string name)
    {
        if (!_sprites.TryGetValue(name, out var sprite))
        {
            _sprites[name] = sprite = ReadText($"art/{name}.svg") is { } svg
                ? Game.Current.Host.Sprites.Create(name, svg, IsFromOutside) : null;
        }
        return sprite;
    }

    /// <summary>No more than the entry says that it has.</summary>
    private static byte[] Read(ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        using var stream = entry.Open();
        if (stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) < content.Length)
            throw new InvalidDataException($"\"{entry.FullName}\" is cut short");
        return content;
    }
}
