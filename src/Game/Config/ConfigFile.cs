using System;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace Nimbril;

/// <summary>
/// The values of configuration objects that are no code: assets/config/LevelConfig.json sets the fields of
/// <see cref="LevelConfig"/> by their names without the underscore. What the file leaves out stays as the class has it.
/// </summary>
internal static class ConfigFile
{
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter(), new PropertyCurvesConverter() },
    };

    /// <summary>Takes a while, once in a process, and any thread can do it: the first file is then read at once.</summary>
    public static void Prepare() => JsonSerializer.Deserialize<UnlockFunctionData[]>("[]", _options);

    public static void Fill(object config)
    {
        var type = config.GetType();
        if (Resources.Find<string>("config/" + type.Name) is not { } text)
            return;
        try
        {
            using var document = JsonDocument.Parse(text, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip });
            foreach (var item in document.RootElement.EnumerateObject())
            {
                var field = type.GetField("_" + item.Name, BindingFlags.Instance | BindingFlags.NonPublic)
                    ?? throw new JsonException($"There is no value \"{item.Name}\"");
                field.SetValue(config, item.Value.Deserialize(field.FieldType, _options));
            }
        }
        catch (Exception fault) when (fault is JsonException or NotSupportedException)
        {
            Log.Error($"The configuration {type.Name} is broken: {fault.Message}");
        }
    }
}
