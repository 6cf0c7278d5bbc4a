using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// A count that several devices change, such as the coins: a merge adds this device's change to the server's count.
/// Beside the count the server keeps all that this installation has ever earned and spent. Only what that lacks is
/// added, so a merge whose answer was lost, or that never arrived, can simply be done again.
/// </summary>
public sealed class SharedIntController(string key, int defaultValue = 0) : KeyedController(key)
{
    private readonly string _deltaKey = "_" + key;
    private readonly string _totalKey = "__" + key;
    private readonly int _defaultValue = defaultValue;
    private int _value = defaultValue;
    private int _delta;
    private (int Earned, int Spent) _total;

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

    /// <summary>The change since the last merge.</summary>
    public int Delta
    {
        get => _delta;
        set
        {
            if (_delta == value)
                return;
            ForceSetDelta(value);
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

    /// <summary>
    /// A count that was confirmed elsewhere. It goes to the server as a change like any other, which is sent until it
    /// arrives.
    /// </summary>
    public void ForceSet(int value) => Set(value);

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValue(int value) => _value = value;

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetDelta(int delta)
    {
        var change = delta - _delta;
        _total = (_total.Earned + Math.Max(0, change), _total.Spent + Math.Max(0, -change));
        _delta = delta;
    }

    public override void SetDefault() => (_value, _delta, _total) = (_defaultValue, 0, default);

    private string CloudTotalKey => $"{Key}.{Group!.InstallationID}";

    public override void AddKeys(List<string> keys)
    {
        base.AddKeys(keys);
        keys.Add(CloudTotalKey);
    }

    public override void ReadLocal(LocalDictionary dict)
    {
        _value = dict.GetInt(Key, _defaultValue);
        _delta = dict.GetInt(_deltaKey);
        _total = ReadTotal(dict, _totalKey);
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict)
    {
        dict.SetInt(Key, _value);
        dict.SetInt(_deltaKey, _delta);
        WriteTotal(dict, _totalKey);
    }

    private static (int Earned, int Spent) ReadTotal(IDictionary store, string key)
    {
        JsonHelper.Split(store.GetString(key), JsonHelper.ParamSeparator, out int earned, out var spent);
        return (earned, spent);
    }

    private void WriteTotal(IDictionary store, string key)
        => store.SetString(key, JsonHelper.Join([_total.Earned, _total.Spent]));

    /// <summary>The server's count as it is; the change since the last merge is dropped.</summary>
    public override void ReadCloud(CloudController cloud)
    {
        _total = ReadTotal(cloud, CloudTotalKey);
        Agree(cloud.GetInt(Key, _defaultValue));
    }

    /// <summary>This device's count, whatever the server has.</summary>
    public override void WriteCloud(CloudController cloud)
    {
        Agree(Value);
        cloud.SetInt(Key, _value);
        WriteTotal(cloud, CloudTotalKey);
    }

    public override void SyncCloud(CloudController cloud)
    {
        var count = cloud.GetInt(Key, _defaultValue);
        var known = ReadTotal(cloud, CloudTotalKey);
        // The server knows more than a file that had to be restored.
        _total = (Math.Max(_total.Earned, known.Earned), Math.Max(_total.Spent, known.Spent));
        if (_total != known)
        {
            count += _total.Earned - known.Earned - (_total.Spent - known.Spent);
            cloud.SetInt(Key, count);
            WriteTotal(cloud, CloudTotalKey);
        }
        Agree(count);
    }

    private void Agree(int count)
    {
        if (_value == count && _delta == 0)
            return;
        (_value, _delta) = (count, 0);
        OnValueChanged();
    }
}
