/*
 * Stores one bool under a key in the saved game and the cloud, while the base class handles
 * changes and merging. Without a rule, true wins whenever the two sides differ.
 */
using System;

namespace Nimbril.SavedGame;

public sealed class BoolController(string key, bool defaultValue = false, Func<bool, bool, bool>? syncFunc = null)
    : GenericController<bool>(key, defaultValue, syncFunc ?? SyncFuncs.SyncBoolTrue)
{
    public override bool CloudValue => CloudHelper.GetBool(Key, DefaultValue);

    public override void WriteCloud() => CloudHelper.SetBool(Key, Value);

    public override string Serialize() => ToItem(JsonHelper.Serialize(Value));

    /// <summary>
    /// A missing key gives the default, not the value held before.
    /// </summary>
    public override void Deserialize(KeyValueList keyValues) => Value = keyValues.GetBool(Key, DefaultValue);
}
