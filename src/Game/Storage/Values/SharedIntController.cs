using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// A count that several devices change, such as the coins: a merge adds this device's change to the server's count. Beside the count
/// the server keeps a ledger, see <see cref="CountHistory"/>, so that a change whose answer was lost can be sent again and counts once.
/// A reward that two devices claim before they merge is paid by both: its mark is merged, and both payments are added.
/// </summary>
public sealed class SharedIntController(string key, int defaultValue = 0) : KeyedController(key)
{
    private readonly string _deltaKey = "_" + key;
    private readonly string _historyKey = "__" + key;
    private readonly string _ledgerKey = key + ".ledger";
    private readonly int _defaultValue = defaultValue;
    private CountHistory _history = new();
    private int _value = defaultValue;
    private int _delta;

    /// <summary>The part of the change that is on its way to the server.</summary>
    private int _sentDelta;

    /// <summary>What the server's ledger was with the agreed count. A server that has lost both gets both back.</summary>
    private string _ledger = "";

    /// <summary>Setting it sets the count last agreed on with the server, without the change since.</summary>
    public int Value
    {
        get => _value + _delta;
        set
        {
            if (_value == value)
                return;
            _value = value;
            OnValueChanged();
        }
    }

    /// <summary>The change that the server may not have got yet.</summary>
    public int Delta
    {
        get => _delta;
        set
        {
            if (_delta == value)
                return;
            _history.Add(value - _delta);
            _delta = value;
            OnValueChanged();
        }
    }

    public override bool Dirty
    {
        get => base.Dirty || _value != _defaultValue || _delta != 0;
        set => base.Dirty = value;
    }

    /// <summary>Earns or spends up to this count.</summary>
    public void Set(int total) => Delta = total - _value;

    /// <summary>A count that was confirmed elsewhere; the change since the last merge is dropped.</summary>
    public void ForceSet(int value)
    {
        SetAgreed(value);
        OnValueChanged();
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValue(int value) => _value = value;

    public override void SetDefault()
    {
        SetAgreed(_defaultValue);
        _ledger = "";
    }

    public override void AddKeys(List<string> keys)
    {
        base.AddKeys(keys);
        keys.Add(_ledgerKey);
    }

    public override void ReadLocal(LocalDictionary dict)
    {
        SetAgreed(dict.GetInt(Key, _defaultValue));
        _delta = dict.GetInt(_deltaKey);
        _history = new CountHistory(dict.GetString(_historyKey), _delta);
        _ledger = dict.GetString(_ledgerKey) ?? "";
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict)
    {
        dict.SetInt(Key, _value);
        dict.SetInt(_deltaKey, _delta);
        dict.SetString(_historyKey, _history.Serialize());
        dict.SetString(_ledgerKey, _ledger);
    }

    /// <summary>The server's count as it is; the change since the last merge is dropped.</summary>
    public override void ReadCloud(CloudController cloud)
    {
        var before = Value;
        SetAgreed(cloud.GetInt(Key, _defaultValue));
        _ledger = cloud.GetString(_ledgerKey) ?? "";
        if (Value != before)
            OnValueChanged();
    }

    /// <summary>This device's count, whatever the server has.</summary>
    public override void WriteCloud(CloudController cloud)
    {
        var ledger = KeyValueList.Deserialize(cloud.GetString(_ledgerKey) is { Length: > 0 } text ? text : _ledger);
        _history.WriteTo(ledger);
        cloud.SetString(_ledgerKey, ledger.Serialize());
        // Removed first, so that it is sent with the ledger even if it is the same: a request that comes late must take both back.
        cloud.RemoveKey(Key);
        cloud.SetInt(Key, Value);
        _sentDelta = _delta;
    }

    public override void SyncCloud(CloudController cloud)
    {
        // What was sent before this and never arrived is still in the change.
        _sentDelta = 0;
        // A server without the count is new, or has lost it. Some name it all the same, and the ledger, with empty texts.
        if (!cloud.HasKey(Key) || (cloud.GetString(Key) == "" && cloud.GetString(_ledgerKey) == ""))
        {
            if (Value != _defaultValue)
                WriteCloud(cloud);
            return;
        }
        // What can't be read is no answer.
        if (!JsonHelper.TryRead(cloud.GetString(Key), out int count))
            return;
        // Back from another server after so long that nothing tells what this one has got: its count is an old one.
        if (SyncFuncs2.LocalLater && _history.HasOutgrown(KeyValueList.Deserialize(cloud.GetString(_ledgerKey))))
        {
            cloud.RemoveKey(_ledgerKey);
            WriteCloud(cloud);
            return;
        }
        var before = Value;
        _ledger = cloud.GetString(_ledgerKey) ?? "";
        // Without a ledger, all that was ever earned would seem to be missing.
        if (_ledger.Length > 0)
            _delta = _history.GetMissing(KeyValueList.Deserialize(_ledger));
        _value = count;
        if (Value != before)
            OnValueChanged();
        if (_delta != 0)
            WriteCloud(cloud);
    }

    internal override void OnArrived()
    {
        base.OnArrived();
        _history.OnArrived();
        (_value, _delta, _sentDelta) = (_value + _sentDelta, _delta - _sentDelta, 0);
    }

    private void SetAgreed(int value) => (_value, _delta, _sentDelta, _history) = (value, 0, 0, new CountHistory());
}
