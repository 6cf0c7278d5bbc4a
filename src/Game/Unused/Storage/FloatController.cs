using System;

namespace Nimbril.SavedGame;

public sealed class FloatController(string key, float defaultValue = 0, Func<float, float, float>? syncFunc = null)
    : GenericController<float>(key, defaultValue, syncFunc ?? SyncFuncs.SyncFloatMax)
{
    public override float CloudValue => CloudHelper.GetFloat(Key, DefaultValue);

    public override void WriteCloud() => CloudHelper.SetFloat(Key, Value);

    public override bool Equals(float value1, float value2) => value1.IsAbout(value2);

    public override void Deserialize(KeyValueList keyValues) => Value = keyValues.GetFloat(Key, DefaultValue);
}
