using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;

namespace Engine;

/// <summary>The files that come with the game, by path with "/" below the assets folder. Reading works on any thread.</summary>
public abstract class AssetFiles
{
    /// <summary>The content, or null when there is no such file.</summary>
    public abstract byte[]? Read(string path);

    /// <summary>The paths of all files below a folder, sorted, without hidden ones: some systems leave theirs in every folder.</summary>
    public abstract IEnumerable<string> List(string folder);

    public string? ReadText(string path) => Read(path) is { } content ? Encoding.UTF8.GetString(content).TrimStart('\uFEFF') : null;
}

public sealed class FolderAssets(string root) : AssetFiles
{
    /// <summary>The assets that were copied beside the program.</summary>
    public static FolderAssets BesideProgram() => new(Path.Combine(AppContext.BaseDirectory, "assets"));

    public string Root => root;

    public override byte[]? Read(string path)
    {
        var file = Path.Combine(root, path);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    public override IEnumerable<string> List(string folder)
    {
        var path = Path.Combine(root, folder);
        return !Directory.Exists(path) ? []
            : Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories)
                .Where(static file => !Path.GetFileName(file).StartsWith('.'))
                .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
                .Order(StringComparer.Ordinal);
    }
}

/// <summary>Files that tests make up.</summary>
public sealed class MemoryAssets : AssetFiles
{
    private readonly SortedDictionary<string, byte[]> _files = new(StringComparer.Ordinal);

    public MemoryAssets Add(string path, string text) => Add(path, Encoding.UTF8.GetBytes(text));

    public MemoryAssets Add(string path, byte[] content)
    {
        _files[path] = content;
        return this;
    }

    public override byte[]? Read(string path) => _files.GetValueOrDefault(path);

    public override IEnumerable<string> List(string folder)
        => _files.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal));
}
