using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>
/// A count that several devices change, such as the coins: a merge adds this device's change to the server's count.
/// Beside the count the server keeps a ledger of all that each installation has ever earned and spent. Only what that lacks is
/// added, so a merge whose answer was lost, or that never arrived, can simply be done again. Count and ledger are always written
/// together: a write that comes late takes both back, and each installation then adds again what is missing of its own.
/// </summary>
public sealed class SharedIntController(string key, int defaultValue = 0) : KeyedController(key)
{
    private const int MostStarts = 32;

    private readonly string _deltaKey = "_" + key;
    private readonly string _totalKey = "__" + key;
    private readonly string _startsKey = "___" + key;
    private readonly string _ledgerKey = key + ".ledger";
    private readonly int _defaultValue = defaultValue;
    private int _value = defaultValue;
    private int _delta;
    private Total _total;

    /// <summary>The most that the server can have got from this copy of the file.</summary>
    private Total _sent;

    /// <summary>
    /// The starts of the game that the ledger's time is not known to cover, the oldest first. They tell a restored file that has
    /// earned more since from a backup that was made with unsent earnings.
    /// </summary>
    private List<Start> _starts = [];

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

    /// <summary>A count that was confirmed elsewhere. It takes the place of the server's, with the first merge that arrives.</summary>
    public void ForceSet(int value)
    {
        (_value, _delta, _total) = (value, 0, _total with { Sets = _total.Sets + 1 });
        OnValueChanged();
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValue(int value) => _value = value;

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetDelta(int delta)
    {
        var change = delta - _delta;
        _total = _total with { Earned = _total.Earned + Math.Max(0, change), Spent = _total.Spent + Math.Max(0, -change) };
        _delta = delta;
    }

    public override void SetDefault() => (_value, _delta, _total, _sent, _starts) = (_defaultValue, 0, default, default, []);

    public override void AddKeys(List<string> keys)
    {
        base.AddKeys(keys);
        keys.Add(_ledgerKey);
    }

    public override void ReadLocal(LocalDictionary dict)
    {
        _value = dict.GetInt(Key, _defaultValue);
        _delta = dict.GetInt(_deltaKey);
        _sent = _total = Total.Parse(dict.GetString(_totalKey));
        var earlier = dict.GetString(_startsKey)!.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(Start.Parse);
        _starts = [.. earlier.TakeLast(MostStarts), new Start(TimeHelper.CurrentDateTime.Ticks, _total)];
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict)
    {
        dict.SetInt(Key, _value);
        dict.SetInt(_deltaKey, _delta);
        dict.SetString(_totalKey, _total.ToString());
        if (_starts.FindAll(start => start.Total != _total) is [_, ..] starts)
            dict.SetString(_startsKey, string.Join('|', starts));
        else
            dict.RemoveKey(_startsKey);
    }

    /// <summary>The server's count as it is; the change since the last merge is dropped.</summary>
    public override void ReadCloud(CloudController cloud)
    {
        _sent = _total = GetKnown(cloud);
        _starts.Clear();
        Agree(cloud.GetInt(Key, _defaultValue));
    }

    /// <summary>This device's count, whatever the server has.</summary>
    public override void WriteCloud(CloudController cloud)
    {
        Agree(Value);
        var ledger = GetLedger(cloud);
        ledger.SetValue(Group!.InstallationID, _total.ToString());
        ledger.SetLong(SentTimeKey, AdvanceSentTime(ledger.GetLong(SentTimeKey, 0)));
        cloud.SetString(_ledgerKey, ledger.Serialize());
        // Removed first, so that it is sent even if it is the same.
        cloud.RemoveKey(Key);
        cloud.SetInt(Key, _value);
        _sent = _total;
    }

    public override void SyncCloud(CloudController cloud)
    {
        var owed = _total - GetKnown(cloud);
        var count = cloud.GetInt(Key, _defaultValue);
        // A server without any count is new, or has lost it.
        var isOursRight = owed.Sets > 0 || !cloud.HasKey(Key);
        Agree(isOursRight ? Value : count + owed.Earned - owed.Spent);
        if (owed != default || _value != count)
            WriteCloud(cloud);
    }

    /// <summary>The server has got more under this installation's id than this file has sent: the file was restored or copied.</summary>
    internal bool IsBehind(CloudController cloud) => GetKnown(cloud) is var known && Total.Min(known, GetSent(cloud)) != known;

    /// <summary>Before the installation takes a new id: keeps only what the server has not got from this file.</summary>
    internal void Restart(CloudController cloud)
    {
        (_total, _sent) = (_total - Total.Min(GetKnown(cloud), GetSent(cloud)), default);
        _starts.Clear();
        OnValueChanged();
    }

    private string SentTimeKey => Group!.InstallationID + "t";

    private KeyValueList GetLedger(CloudController cloud) => KeyValueList.Deserialize(cloud.GetString(_ledgerKey));

    private Total GetKnown(CloudController cloud) => Total.Parse(GetLedger(cloud).GetValue(Group!.InstallationID));

    /// <summary>What was earned and spent after the server last heard of this installation can't have been sent.</summary>
    private Total GetSent(CloudController cloud)
    {
        var sentTime = GetLedger(cloud).GetLong(SentTimeKey, long.MaxValue);
        return _starts.Find(start => start.Ticks > sentTime)?.Total ?? _sent;
    }

    /// <summary>
    /// Whatever the clock says, the time never goes back, nor lies before a start whose earnings are sent: a backup would add them
    /// again. A start is kept until the server shows such a time, as the upload may be lost.
    /// </summary>
    private long AdvanceSentTime(long sentTime)
    {
        _starts.RemoveAll(start => start.Ticks <= sentTime);
        return _starts.Select(static start => start.Ticks).Append(sentTime).Append(TimeHelper.CurrentDateTime.Ticks).Max();
    }

    private void Agree(int count)
    {
        if (_value == count && _delta == 0)
            return;
        (_value, _delta) = (count, 0);
        OnValueChanged();
    }

    private sealed record Start(long Ticks, Total Total)
    {
        public static Start Parse(string text)
            => text.Split('=') is [var ticks, var total] ? new Start(ticks.ToLong(), Total.Parse(total)) : new Start(0, default);

        public override string ToString() => $"{Ticks}={Total}";
    }

    /// <param name="Sets">How often the count was set by force.</param>
    private readonly record struct Total(int Earned, int Spent, int Sets)
    {
        public static Total Parse(string? text)
        {
            JsonHelper.Split(text, JsonHelper.ParamSeparator, out int earned, out var spent, out var sets);
            return new Total(earned, spent, sets);
        }

        public static Total Min(Total a, Total b)
            => new(Math.Min(a.Earned, b.Earned), Math.Min(a.Spent, b.Spent), Math.Min(a.Sets, b.Sets));

        public static Total operator -(Total a, Total b) => new(a.Earned - b.Earned, a.Spent - b.Spent, a.Sets - b.Sets);

        public override string ToString() => Sets == 0 ? JsonHelper.Join([Earned, Spent]) : JsonHelper.Join([Earned, Spent, Sets]);
    }
}
