using System.IO;
using Engine;

namespace Nimbril;

/// <content>For tools that make levels: these work in the folder of the game's own assets.</content>
public static partial class FileHelper
{
    public const string BinaryPathFormat = "{0}/{1}/{2}.bytes";

    private static string AssetsFolder => ((FolderAssets)Game.Current.Host.Assets).Root;

    private static string GetBinaryPath(string path, string filename)
        => string.Format(BinaryPathFormat, AssetsFolder, path, filename);

    public static T? LoadBinary<T>(string path, string filename) where T : class
        => LoadBinary<T>(GetBinaryPath(path, filename), isAbsolutePath: true);

    public static bool SaveBinary<T>(T data, string path, string filename) where T : class
        => SaveBinary(data, GetBinaryPath(path, filename), isAbsolutePath: true);

    public static void RenameBinary(string path, string oldFilename, string newFilename)
        => File.Move(GetBinaryPath(path, oldFilename), GetBinaryPath(path, newFilename));

    public static string[] GetFolders(string path) => [.. GetFolderNames(AssetsFolder + path, absolutePath: true) ?? []];

    public static void AddFolder(string path) => CreateFolder(AssetsFolder + path, absolutePath: true);

    /// <summary>A missing folder counts as one file.</summary>
    public static int CountFiles(string path)
        => Directory.Exists(AssetsFolder + path) ? Directory.GetFiles(AssetsFolder + path).Length : 1;

    /// <summary>Does nothing: levels are deleted by hand.</summary>
    public static void DeleteLevel(int startLevel, int number) { }
}
