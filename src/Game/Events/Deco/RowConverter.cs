using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbril;

/// <summary>Reads a JSON object of texts as the row of a table, for a class that is made from such a row.</summary>
internal sealed class RowConverter<T> : JsonConverter<T>
{
    public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var cells = JsonSerializer.Deserialize<Dictionary<string, string>>(ref reader, options)!;
        return (T)Activator.CreateInstance(typeof(T), cells.ToDictionary(static cell => cell.Key, static cell => (object)cell.Value))!;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
}
