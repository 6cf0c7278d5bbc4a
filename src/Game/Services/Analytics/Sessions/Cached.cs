using Engine;

namespace Nimbril;

/// <summary>Roughly where the player is, as the location service said last.</summary>
public static partial class Cached
{
    private static readonly PerGame<Country?> _answer = new();

    public static string Location => _answer.Value is null ? Configs.TEXT_NONE : $"{Zip},{City},{RegionName}";
    public static string Country => _answer.Value?.country ?? Configs.TEXT_NONE;
    public static string Currency => _answer.Value?.currency ?? Configs.TEXT_NONE;
    public static string? Zip => _answer.Value?.zip;
    public static string? City => _answer.Value?.city;
    public static string? RegionName => _answer.Value?.regionName;
    public static string? Query => _answer.Value?.query;

    /// <summary>Takes the answer that an earlier start has kept.</summary>
    public static void Init() => SetLocation(LocalPrefs.Location);

    /// <summary>An answer that can't be read changes nothing.</summary>
    public static void SetLocation(string json) => _answer.Value = Nimbril.Country.Parse(json) ?? _answer.Value;
}
