namespace Nimbril.SavedGame;

/// <summary>
/// An amount that is earned and spent: the part agreed with the cloud, and what this device has changed since. A merge
/// puts that change on top of the cloud's amount.
/// </summary>
public sealed class ResourceIntController : PropertyController
{
    private readonly int _defaultValue;
    private int _value;
    private int _delta;

    public ResourceIntController(string key, int defaultValue = 0) : base(key) => _value = _defaultValue = defaultValue;

    /// <summary>The whole amount. Assigning replaces the agreed part only; the game changes it with <see cref="Set"/>.</summary>
    public int Value { get => _value + _delta; set => Change(ref _value, value, _value == value); }

    public int Delta { get => _delta; set => Change(ref _delta, value, _delta == value); }

    public int CloudValue => CloudHelper.GetInt(Key, _defaultValue);

    /// <summary>The amount that stands in a body.</summary>
    public static int GetValue(KeyValueList keyValues, string key) => keyValues.GetInt(key) + keyValues.GetInt(GetDeltaKey(key));

    public void Get(out int value, out int delta) => (value, delta) = (_value, _delta);

    public void Set(int amount) => Delta = amount - _value;

    public override void SetDefault() => Agree(_defaultValue);

    public override bool IsDefault() => _value == _defaultValue && _delta == 0;

    public override void ReadCloud() => Agree(CloudValue);

    public override void WriteCloud()
    {
        Agree(Value);
        CloudHelper.SetInt(Key, _value);
    }

    public override bool CheckWriteCloud()
    {
        Agree(Value);
        if (CloudValue == _value)
            return false;
        WriteCloud();
        return true;
    }

    /// <summary>Tells whether there was a change to hand in.</summary>
    public override bool SyncCloud()
    {
        var hasChange = _delta != 0;
        Agree(CloudValue + _delta);
        if (hasChange)
            WriteCloud();
        return hasChange;
    }

    public override string Serialize() => $"{Key}:{_value},{GetDeltaKey(Key)}:{_delta}";

    public override void Deserialize(KeyValueList keyValues)
        => (Value, Delta) = (keyValues.GetInt(Key, _defaultValue), keyValues.GetInt(GetDeltaKey(Key)));

    private static string GetDeltaKey(string key) => "_" + key;

    private void Agree(int amount) => (Value, Delta) = (amount, 0);
}
