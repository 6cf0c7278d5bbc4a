using System;

namespace Nimbril;

/// <summary>The edition of this build, and where its assets lie.</summary>
public static class VersionConfigs
{
    public const string Folder = "Reskin";
    public const string ResourcePrefix = "Reskin";
    public const string DefaultFolder = "Classic";

    public static string GetResourcePath(Type type) => $"{Folder}/{ResourcePrefix}_{type.Name}";

    /// <summary>An edition between this one and the default; there is none.</summary>
    public static bool GetResourceParentPath(Type type, out string? path)
    {
        path = null;
        return false;
    }

    public static string GetDefaultResourcePath(Type type) => $"{DefaultFolder}/{type.Name}";
}
