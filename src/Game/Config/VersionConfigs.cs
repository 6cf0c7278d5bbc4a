using System;

namespace Nimbril;

/// <summary>The edition of this build, and where its assets lie.</summary>
public static class VersionConfigs
{
    public const string Folder = "Reskin";
    public const string ResourcePrefix = "Reskin";
    public const string DefaultFolder = "Classic";

    // What this edition takes over from the default one.
    public const string SceneFolder = DefaultFolder;
    public const string ScenePrefix = DefaultFolder;
    public const string SagaParentFolder = DefaultFolder;
    public const string RushParentFolder = DefaultFolder;
    public const string AdventureParentFolder = DefaultFolder;
    public const string BrainOutParentFolder = DefaultFolder;
    public const string PlantsZombiesParentFolder = DefaultFolder;

    public static string GetResourcePath(Type type) => $"{Folder}/{ResourcePrefix}_{type.Name}";

    /// <summary>An edition between this one and the default; there is none.</summary>
    public static bool GetResourceParentPath(Type type, out string? path)
    {
        path = null;
        return false;
    }

    public static string GetDefaultResourcePath(Type type) => $"{DefaultFolder}/{type.Name}";
}
