/*
 * Stores one int under a key in the saved game and the cloud; the base class merges it, by default
 * to the larger number.
 */
using System;

namespace Nimbril.SavedGame;

public sealed class IntController(string key, int defaultValue = 0, Func<int, int, int>? syncFunc = null)
    : GenericController<int>(key, defaultValue, syncFunc ?? SyncFuncs.SyncIntMax)
{
    public override int CloudValue => CloudHelper.GetInt(Key, DefaultValue);

    public override void WriteCloud() => CloudHelper.SetInt(Key, Value);

    public override void Deserialize(KeyValueList keyValues) => Value = keyValues.GetInt(Key, DefaultValue);
}
