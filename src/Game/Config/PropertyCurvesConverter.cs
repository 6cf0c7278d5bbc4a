using System;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Curves by their property: { "LocalScaleX": "0:1 0.1:1.2 0.3:1" }.</summary>
internal sealed class PropertyCurvesConverter : JsonConverter<PropertyCurve[]>
{
    public override PropertyCurve[] Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        using var document = JsonDocument.ParseValue(ref reader);
        try
        {
            return [.. document.RootElement.EnumerateObject()
                .Select(item => new PropertyCurve(Enum.Parse<PropertyType>(item.Name), Curve.Parse(item.Value.GetString() ?? "")))];
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException)
        {
            throw new JsonException(fault.Message);
        }
    }

    public override void Write(Utf8JsonWriter writer, PropertyCurve[] value, JsonSerializerOptions options)
        => throw new NotSupportedException();
}
