using System;

namespace Nimbril.SavedGame;

/// <summary>A text. Any text wins over none; without a rule this device's wins over the cloud's.</summary>
public sealed class StringController(string key, string defaultValue = "", Func<string, string, string>? syncFunc = null)
    : GenericController<string>(key, defaultValue, syncFunc)
{
    public override string CloudValue => CloudHelper.GetString(Key, DefaultValue);

    public override bool Equals(string? value1, string? value2) => value1.IsSame(value2);

    public override void WriteCloud() => CloudHelper.SetString(Key, Value);

    public override bool SyncCloud()
    {
        var cloud = CloudValue;
        if (string.IsNullOrEmpty(Value))
            return TakeMerged(cloud);
        if (cloud.Length > 0 && SyncFunc is { } rule)
            return TakeMerged(rule(Value, cloud));
        WriteCloud();
        return false;
    }

    public override string Serialize() => ToItem(BodyText.Write(Value ?? ""));

    public override void Deserialize(KeyValueList keyValues) => Value = BodyText.Read(keyValues.GetString(Key, DefaultValue));
}
