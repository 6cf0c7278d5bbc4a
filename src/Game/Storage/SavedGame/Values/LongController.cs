using System;

namespace Nimbril.SavedGame;

public sealed class LongController(string key, long defaultValue = 0, Func<long, long, long>? syncFunc = null)
    : GenericController<long>(key, defaultValue, syncFunc ?? SyncFuncs.SyncLongMax)
{
    public override long CloudValue => CloudHelper.GetLong(Key, DefaultValue);

    public override void WriteCloud() => CloudHelper.SetLong(Key, Value);

    public override void Deserialize(KeyValueList keyValues) => Value = keyValues.GetLong(Key, DefaultValue);
}
