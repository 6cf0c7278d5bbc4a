/*
 * Keeps saved values in memory by key, backed by one JSON file. The first access reads it through
 * SafeFile; when neither the file nor its backup can be used, the store starts empty. Set and
 * Clear touch only the memory and raise _isChanged. SaveIfDue then writes beside the frames
 * through FileSaver, while Save blocks until the disk has answered.
 */
using System.Buffers;
using System.Collections.Generic;
using System.IO;
using System.Text.Json;

namespace Engine;

internal sealed class PreferenceStore(string path)
{
    private const double SecondsBetweenSaves = 3;

    private readonly FileSaver _saver = new();
    private bool _isChanged;
    private double _nextSave;

    /// <summary>Read at the first question: the first picture needs none of them.</summary>
    private Dictionary<string, object> Values => field ??= SafeFile.Read(path, Parse) ?? [];

    public bool IsUnreadable => SafeFile.IsUnreadable(path);

    public object? Get(string key) => Values.GetValueOrDefault(key);

    public void Set(string key, object? value)
    {
        // Type counts as well as value: int 1 over float 1f is a change, while removing an absent
        // key is none.
        if (Equals(Get(key), value))
            return;
        if (value is null)
            Values.Remove(key);
        else
            Values[key] = value;
        _isChanged = true;
    }

    public void Clear()
    {
        // With |=, a removal still waiting to be saved keeps its flag though the store is already
        // empty.
        _isChanged |= Values.Count > 0;
        Values.Clear();
    }

    public void SaveIfDue()
    {
        if (!_isChanged || _saver.IsBusy || Clock.RealTime < _nextSave || IsUnreadable)
            return;
        _nextSave = Clock.RealTime + SecondsBetweenSaves;
        // Lowered before the write begins, so that a Set during it raises the flag again; the
        // callback can only raise it.
        _isChanged = false;
        _saver.Begin(path, Format(), error => _isChanged |= error is not null);
    }

    public bool Save()
    {
        if (!_isChanged && !_saver.IsBusy)
            return true;
        // Finish drops the callback of a write under way, so its result is unknown and the values
        // are written again, even unchanged.
        _saver.Finish();
        var isWritten = SafeFile.Write(path, Format());
        _isChanged = !isWritten;
        return isWritten;
    }

    private byte[] Format()
    {
        var buffer = new ArrayBufferWriter<byte>();
        // Disposing the writer flushes it into the buffer, so this block must end before
        // WrittenSpan is read.
        using (var writer = new Utf8JsonWriter(buffer, new JsonWriterOptions { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var kind in new[] { "int", "float", "text" })
            {
                writer.WriteStartObject(kind);
                foreach (var (key, value) in Values)
                {
                    switch (value)
                    {
                        case int number when kind == "int": writer.WriteNumber(key, number); break;
                        case float number when kind == "float": writer.WriteString(key, number.ToString("R")); break;
                        case string text when kind == "text": writer.WriteString(key, text); break;
                    }
                }
                writer.WriteEndObject();
            }
            writer.WriteEndObject();
        }
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>
    /// Needs all three sections that Format writes, even empty ones: a missing one throws, which
    /// SafeFile takes as damage and turns to the backup.
    /// </summary>
    private static Dictionary<string, object>? Parse(byte[] content)
    {
        using var document = JsonDocument.Parse(content);
        var values = new Dictionary<string, object>();
        foreach (var item in document.RootElement.GetProperty("int").EnumerateObject())
            values[item.Name] = item.Value.GetInt32();
        foreach (var item in document.RootElement.GetProperty("float").EnumerateObject())
            values[item.Name] = float.Parse(item.Value.GetString()!);
        foreach (var item in document.RootElement.GetProperty("text").EnumerateObject())
            values[item.Name] = item.Value.GetString()!;
        return values;
    }

    public static string PathIn(Folders folders) => Path.Combine(folders.Settings, "preferences.json");
}
