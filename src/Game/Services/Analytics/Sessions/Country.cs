using System.Text.Json;

namespace Nimbril;

/// <summary>
/// What the location service answers about this device. A property has the name of its field there, and is empty when that is missing.
/// </summary>
public sealed class Country
{
    /// <summary>What the service is asked for.</summary>
    public const string Fields = "status,message,continent,country,regionName,city,zip,lat,lon,timezone,currency,query";

    private readonly JsonElement _answer;

    private Country(JsonElement answer) => _answer = answer;

    public string status => Read(nameof(status));
    public string message => Read(nameof(message));
    public string continent => Read(nameof(continent));
    public string country => Read(nameof(country));
    public string regionName => Read(nameof(regionName));
    public string city => Read(nameof(city));
    public string zip => Read(nameof(zip));
    public string lat => Read(nameof(lat));
    public string lon => Read(nameof(lon));
    public string timezone => Read(nameof(timezone));
    public string currency => Read(nameof(currency));

    /// <summary>The device's public address.</summary>
    public string query => Read(nameof(query));

    /// <summary>Null for a text that is no JSON object.</summary>
    public static Country? Parse(string json)
    {
        try
        {
            return json.Length > 0 && JsonElement.Parse(json) is { ValueKind: JsonValueKind.Object } answer ? new Country(answer) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private string Read(string key) => _answer.TryGetProperty(key, out var value) ? value.ToString() : "";
}
