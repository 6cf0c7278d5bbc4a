using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;

namespace Nimbril;

/// <summary>
/// A count that several devices change, such as the coins: a merge adds this device's change to the server's count.
/// Beside the count the server keeps a ledger: how much had been earned and spent by the end of each run of the game. The last run
/// that the file shares with it tells what the server has got, and only the rest is added. So a merge that was lost can be done
/// again; and as no two runs have one name, all copies of a folder may go on, and what they had in common counts once.
/// Count and ledger are always written together, so that a write that comes late takes both back.
/// </summary>
public sealed class SharedIntController(string key, int defaultValue = 0) : KeyedController(key)
{
    /// <summary>The ledger keeps this many of each copy. One that is further behind loses what it earned before its next merge.</summary>
    private const int MostRuns = 50;

    private readonly string _deltaKey = "_" + key;
    private readonly string _runsKey = "__" + key;
    private readonly string _ledgerKey = key + ".ledger";
    private readonly int _defaultValue = defaultValue;
    private int _value = defaultValue;
    private int _delta;

    /// <summary>
    /// The runs that led to this count; the last is under way. The first is none: the ledger names it when it has dropped old ones.
    /// </summary>
    private List<Run> _runs = NewRuns();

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
        (_value, _delta) = (value, 0);
        _runs[^1].Total += new Total(0, 0, Sets: 1);
        OnValueChanged();
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValue(int value) => _value = value;

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetDelta(int delta)
    {
        var change = delta - _delta;
        _runs[^1].Total += new Total(Math.Max(0, change), Math.Max(0, -change), 0);
        _delta = delta;
    }

    public override void SetDefault() => (_value, _delta, _runs) = (_defaultValue, 0, NewRuns());

    public override void AddKeys(List<string> keys)
    {
        base.AddKeys(keys);
        keys.Add(_ledgerKey);
    }

    public override void ReadLocal(LocalDictionary dict)
    {
        SetDefault();
        _value = dict.GetInt(Key, _defaultValue);
        ForceSetDelta(dict.GetInt(_deltaKey));
        var runs = new List<Run>();
        KeyValueList.Deserialize(dict.GetString(_runsKey)).BrowseKeyValues((id, total) => runs.Add(new Run(Total.Parse(total), id)));
        if (runs.Count > 0)
            _runs = [.. runs, new Run(runs[^1].Total)];
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict)
    {
        dict.SetInt(Key, _value);
        dict.SetInt(_deltaKey, _delta);
        var runs = new KeyValueList();
        AddRuns(runs, _runs);
        dict.SetString(_runsKey, runs.Serialize());
    }

    /// <summary>The server's count as it is; the change since the last merge is dropped.</summary>
    public override void ReadCloud(CloudController cloud)
    {
        Agree(cloud.GetInt(Key, _defaultValue));
        _runs = NewRuns();
    }

    /// <summary>This device's count, whatever the server has.</summary>
    public override void WriteCloud(CloudController cloud)
    {
        Agree(Value);
        var ledger = GetLedger(cloud);
        var last = FindLastKnown(ledger);
        AddRuns(ledger, _runs[Math.Max(1, last)..]);
        // Old runs leave the ledger first, and this list when the server shows that they are gone.
        for (var i = last - MostRuns; i > 0; i--)
        {
            ledger.SetBool(_runs[0].ID, true);
            if (ledger.HasKey(_runs[i].ID))
                ledger.Remove(_runs[i].ID);
            else
                _runs.RemoveAt(i);
        }
        cloud.SetString(_ledgerKey, ledger.Serialize());
        // Removed first, so that it is sent even if it is the same.
        cloud.RemoveKey(Key);
        cloud.SetInt(Key, _value);
    }

    public override void SyncCloud(CloudController cloud)
    {
        var ledger = GetLedger(cloud);
        var last = FindLastKnown(ledger);
        // So far behind that nobody can tell what the server has got of this copy. It starts anew, as nothing may count twice.
        if (last == 0)
            _runs = NewRuns();
        // Another copy may have got further with the same run.
        var known = last > 0 ? Total.Min(_runs[last].Total, Total.Parse(ledger.GetValue(_runs[last].ID))) : default;
        var owed = _runs[^1].Total - known;
        var count = cloud.GetInt(Key, _defaultValue);
        // A server without any count is new, or has lost it.
        var isOursRight = owed.Sets > 0 || !cloud.HasKey(Key);
        Agree(isOursRight ? Value : count + owed.Earned - owed.Spent);
        if (owed != default || _value != count)
            WriteCloud(cloud);
    }

    private static List<Run> NewRuns() => [new Run(default), new Run(default)];

    private KeyValueList GetLedger(CloudController cloud) => KeyValueList.Deserialize(cloud.GetString(_ledgerKey));

    private int FindLastKnown(KeyValueList ledger) => _runs.FindLastIndex(run => ledger.HasKey(run.ID));

    private static void AddRuns(KeyValueList list, List<Run> runs)
    {
        foreach (var run in runs.DistinctBy(static run => run.Total))
            list.SetValue(run.ID, Total.Max(run.Total, Total.Parse(list.GetValue(run.ID))).ToString());
    }

    private void Agree(int count)
    {
        if (_value == count && _delta == 0)
            return;
        (_value, _delta) = (count, 0);
        OnValueChanged();
    }

    /// <param name="total">All that was earned and spent by the end of the run, in earlier ones too.</param>
    private sealed class Run(Total total, string? id = null)
    {
        public string ID { get; } = id ?? RandomNumberGenerator.GetHexString(8, lowercase: true);

        public Total Total { get; set; } = total;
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

        public static Total Max(Total a, Total b)
            => new(Math.Max(a.Earned, b.Earned), Math.Max(a.Spent, b.Spent), Math.Max(a.Sets, b.Sets));

        public static Total operator +(Total a, Total b) => new(a.Earned + b.Earned, a.Spent + b.Spent, a.Sets + b.Sets);

        public static Total operator -(Total a, Total b) => new(a.Earned - b.Earned, a.Spent - b.Spent, a.Sets - b.Sets);

        public override string ToString() => Sets == 0 ? JsonHelper.Join([Earned, Spent]) : JsonHelper.Join([Earned, Spent, Sets]);
    }
}
