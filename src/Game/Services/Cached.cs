using System.Text.Json;
using Engine;

namespace Nimbril;

/// <summary>Roughly where the player is, as the location service said last.</summary>
public static class Cached
{
    private const string Unknown = "None";

    private static readonly PerGame<Reply?> _reply = new();

    public static string Location => _reply.Value is null ? Unknown : $"{Zip},{City},{RegionName}";
    public static string Country => _reply.Value?.Country ?? Unknown;
    public static string Currency => _reply.Value?.Currency ?? Unknown;
    public static string? Zip => _reply.Value?.Zip;
    public static string? City => _reply.Value?.City;
    public static string? RegionName => _reply.Value?.RegionName;
    public static string? Query => _reply.Value?.Query;

    /// <summary>Takes the answer that an earlier start has kept.</summary>
    public static void Init() => SetLocation(LocalPrefs.Location);

    /// <summary>A reply that can't be read changes nothing.</summary>
    public static void SetLocation(string json)
    {
        try
        {
            if (json.Length > 0 && JsonSerializer.Deserialize<Reply>(json, JsonSerializerOptions.Web) is { } reply)
                _reply.Value = reply;
        }
        catch (JsonException)
        {
            Log.Info("The location service gave no location.");
        }
    }

    private sealed record Reply(
        string? Country = null, string? Currency = null, string? Zip = null, string? City = null,
        string? RegionName = null, string? Query = null);
}
