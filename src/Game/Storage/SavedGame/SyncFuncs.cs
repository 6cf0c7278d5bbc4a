using System;
using Engine;

namespace Nimbril.SavedGame;

/// <summary>The rules by which a value of the older saved game and the cloud's are merged.</summary>
public static class SyncFuncs
{
    private static readonly PerGame<bool> _localLatest = new();

    /// <summary>Whether this device's copy counts as the later one.</summary>
    public static bool LocalLatest { get => _localLatest.Value; set => _localLatest.Value = value; }

    // A rule is asked only when the two sides differ.
    public static bool SyncBoolTrue(bool local, bool cloud) => true;
    public static bool SyncBoolFalse(bool local, bool cloud) => false;

    public static int SyncIntMax(int local, int cloud) => Math.Max(local, cloud);
    public static int SyncIntMin(int local, int cloud) => Math.Min(local, cloud);
    public static long SyncLongMax(long local, long cloud) => Math.Max(local, cloud);
    public static long SyncLongMin(long local, long cloud) => Math.Min(local, cloud);
    public static float SyncFloatMax(float local, float cloud) => local > cloud ? local : cloud;
    public static float SyncFloatMin(float local, float cloud) => local < cloud ? local : cloud;

    public static int SyncFlags(int local, int cloud) => local | cloud;
    public static long SyncLongFlags(long local, long cloud) => local | cloud;

    public static T SyncLatest<T>(T local, T cloud) => LocalLatest ? local : cloud;

    public static string NotEmptyOrLatest(string local, string cloud)
        => local.Length == 0 ? cloud : cloud.Length == 0 ? local : SyncLatest(local, cloud);

    /// <summary>The older version; the running one when neither side knows any.</summary>
    public static string FirstInstallAppVersion(string local, string cloud) => (local, cloud) switch
    {
        ("", "") => Device.Version,
        ("", _) => cloud,
        (_, "") => local,
        _ => Helper.CompareVersion(local, cloud) <= 0 ? local : cloud,
    };
}
