using System;
using System.Reflection;
using System.Text.Json;
using Engine;

namespace Nimbril;

/// <summary>
/// The values of configuration objects that are no code: assets/config/LevelConfig.json sets the fields of
/// <see cref="LevelConfig"/> by their names, with or without the underscore. What the file leaves out stays as the class has it.
/// </summary>
internal static class ConfigFile
{
    private static readonly JsonDocumentOptions _options = new() { CommentHandling = JsonCommentHandling.Skip };

    public static void Fill(object config) => FillFrom("config", config);

    public static void FillFrom(string folder, object config)
    {
        var type = config.GetType();
        if (Resources.Find<string>($"{folder}/{type.Name}") is not { } text)
            return;
        try
        {
            Fill(config, text, new ConfigReader());
        }
        catch (Exception fault) when (fault is JsonException or NotSupportedException)
        {
            Log.Error($"The configuration {type.Name} is broken: {fault.Message}");
        }
    }

    /// <exception cref="JsonException">The text is broken, or names a value that the class doesn't have.</exception>
    public static void Fill(object config, string text, ConfigReader reader)
    {
        using var document = JsonDocument.Parse(text, _options);
        foreach (var item in document.RootElement.EnumerateObject())
        {
            var field = FindField(config.GetType(), $"_{item.Name.TrimStart('_')}")
                ?? throw new JsonException($"There is no value \"{item.Name}\"");
            field.SetValue(config, reader.Read(item.Value, field.FieldType));
        }
    }

    private static FieldInfo? FindField(Type? type, string name) => type is null
        ? null
        : type.GetField(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.IgnoreCase) ?? FindField(type.BaseType, name);
}
