using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The rules by which a value of this device and the server's are merged.</summary>
public static class SyncFuncs2
{
    private static readonly PerGame<bool> _localLater = new();

    /// <summary>Whether this device's copy of the group that is being merged is the later one.</summary>
    public static bool LocalLater
    {
        get => _localLater.Value;
        set => _localLater.Value = value;
    }

    /// <summary>Whether nothing is lost by this rule, whichever side is later.</summary>
    public static bool KeepsBoth(Delegate rule) => rule.Method.DeclaringType == typeof(SyncFuncs2)
        && rule.Method.Name is nameof(LessThan) or nameof(GreaterThan) or nameof(Union) or nameof(Flags);

    public static T Latest<T>(T local, T cloud) => LocalLater ? local : cloud;

    /// <summary>A value with this rule never leaves the device.</summary>
    public static T Local<T>(T local, T cloud) => local;

    public static bool LessThan(bool local, bool cloud) => local && cloud;

    public static int LessThan(int local, int cloud) => Math.Min(local, cloud);

    public static bool GreaterThan(bool local, bool cloud) => local || cloud;

    public static int GreaterThan(int local, int cloud) => Math.Max(local, cloud);

    /// <summary>The longer text.</summary>
    public static string GreaterThanOrLatest(string local, string cloud)
        => local.Length == cloud.Length ? Latest(local, cloud) : local.Length > cloud.Length ? local : cloud;

    public static string NotEmptyOrLatest(string local, string cloud)
        => local.Length == 0 ? cloud : cloud.Length == 0 ? local : Latest(local, cloud);

    /// <summary>The items of both lists, each once.</summary>
    public static string Union(string local, string cloud)
        => string.Join(JsonHelper.ItemSeparator, $"{cloud}{JsonHelper.ItemSeparator}{local}"
            .Split(JsonHelper.ItemSeparator, StringSplitOptions.RemoveEmptyEntries).Distinct());

    /// <summary>A player without a name gets one.</summary>
    public static string SyncUserName(string local, string cloud)
    {
        var name = NotEmptyOrLatest(local, cloud);
        return name.Length == 0 || name.StartsWith("yourname", StringComparison.OrdinalIgnoreCase) ? Helper.RandomUserName() : name.Trim();
    }

    /// <summary>One side's list, each address once and without what copying leaves at its end.</summary>
    public static string SyncEmails(string local, string cloud)
    {
        const char ZeroWidthSpace = '\u200B';
        var emails = JsonHelper.SplitItems(NotEmptyOrLatest(local, cloud), JsonHelper.ItemSeparator);
        return string.Join(JsonHelper.ItemSeparator, emails.Select(email => email.TrimEnd(ZeroWidthSpace).Trim()).Distinct());
    }

    public static bool Flags(bool local, bool cloud) => local | cloud;

    public static int Flags(int local, int cloud) => local | cloud;

    public static long Flags(long local, long cloud) => local | cloud;
}
