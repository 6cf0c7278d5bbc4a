using System;
using System.Collections.Generic;
using System.Numerics;
using System.Text;

namespace Nimbril;

/// <summary>
/// A key:value record whose keys are unique. Its values are written as they are, without quotes: keep numbers, flags,
/// dates and cleaned names in it, or take a <see cref="KeyValueList"/>.
/// </summary>
public class Dictionary : Dictionary<string, string>
{
    public const int FloatToInt = 1000000;
    public const float IntToFloat = 0.000001f;

    public Dictionary()
    {
    }

    public Dictionary(string? json) => Deserialize(json);

    /// <summary>Set it inside the callback of a static <c>Deserialize</c> to keep the dictionary.</summary>
    public bool SkipReturnPool { get; set; }

    /// <summary>
    /// Holds the record's pairs afterwards and nothing else. An <see cref="ArgumentException"/> at a repeated key leaves
    /// the pairs before it.
    /// </summary>
    public Dictionary Deserialize(string? json, bool isSimpleJson = false)
    {
        Clear();
        JsonHelper.AddPairs(this, json, isSimpleJson);
        return this;
    }

    public new void Add(string key, string value) => base.Add(key, value);

    public void Add(string key, bool value) => base.Add(key, JsonHelper.Serialize(value));

    public void Add(string key, int value) => base.Add(key, JsonHelper.Serialize(value));

    /// <summary>Rounded to six decimal places; nothing beyond 2147.483647 can be kept.</summary>
    public void Add(string key, float value) => base.Add(key, JsonHelper.Serialize(Millionths(value) * IntToFloat));

    public void Add(string key, object? value) => base.Add(key, JsonHelper.PlainText(value));

    public void Add(string key, DateTime? value)
    {
        if (value is { } date)
            base.Add(key, date.ToSaveString());
    }

    public void CheckAdd(string key, bool value)
    {
        if (value)
            Add(key, value);
    }

    public void CheckAdd(string key, int value)
    {
        if (value != 0)
            Add(key, value);
    }

    public void CheckAdd(string key, float value)
    {
        if (Millionths(value) != 0)
            Add(key, value);
    }

    public void CheckAdd(string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            Add(key, value);
    }

    private static int Millionths(float value) => (int)MathF.Round(value * FloatToInt);

    public bool GetBool(string key, bool defaultValue = false) => this.GetValueOrDefault(key).ToBool(defaultValue);

    public int GetInt(string key, int defaultValue = 0) => this.GetValueOrDefault(key).ToInt(defaultValue);

    public float GetFloat(string key, float defaultValue = 0) => this.GetValueOrDefault(key).ToFloat(defaultValue);

    /// <summary>An empty value is a value.</summary>
    public string GetString(string key, string defaultValue = "") => this.GetValueOrDefault(key, defaultValue);

    /// <summary>Reads all forms of a date; an impossible one is an <see cref="ArgumentException"/>.</summary>
    public DateTime? GetDateTime(string key) => this.GetValueOrDefault(key).ToDateTime2();

    public Vector3 GetPosition(string xKey, string yKey) => new(GetFloat(xKey), GetFloat(yKey), 0);

    public string Serialize() => JsonHelper.Serialize(this);

    /// <summary>The record of what the callback adds to an empty dictionary.</summary>
    public static string Serialize(Action<Dictionary>? callback)
    {
        var shared = Shared.Dictionary2;
        try
        {
            callback?.Invoke(shared.Value);
            return shared.Value.Serialize();
        }
        finally
        {
            shared.Return();
        }
    }

    /// <summary>Lends the record's pairs to the callback.</summary>
    public static void Deserialize(string? json, Action<Dictionary>? callback, bool simpleJson = false)
    {
        var shared = Shared.Dictionary2;
        try
        {
            callback?.Invoke(shared.Value.Deserialize(json, simpleJson));
        }
        finally
        {
            if (!shared.Value.SkipReturnPool)
                shared.Return();
        }
    }

    /// <summary>For logs: what the callback adds, with the separator between the pairs.</summary>
    public static string ToString(Action<Dictionary>? callback, char separator)
    {
        var shared = Shared.Dictionary2;
        try
        {
            callback?.Invoke(shared.Value);
            var text = new StringBuilder();
            foreach (var (key, value) in shared.Value)
                text.Append(text.Length == 0 ? "{" : "," + separator).Append(key).Append(':').Append(value);
            return text.Length == 0 ? "" : text.Append('}').ToString();
        }
        finally
        {
            shared.Return();
        }
    }
}
