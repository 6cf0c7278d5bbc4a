using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;

namespace Nimbril;

/// <summary>
/// How much of a count had been earned and spent, in all, by the end of each run of the game. The server's ledger has the same of
/// every copy of the game: the last run that stands in both shows what the server has got. No two runs have one id, so all copies of
/// a folder may go on, and what they have in common counts once.
/// </summary>
internal sealed class CountHistory
{
    /// <summary>The ledger keeps this many of each copy. One that is further behind loses what it earned before its next merge.</summary>
    private const int MostRuns = 50;

    /// <summary>The last is under way. The first is none: a ledger that names it has dropped the runs after it.</summary>
    private readonly List<Run> _runs = [];

    /// <summary>How many of the oldest runs the ledger has just dropped. They stay here until the server has got that ledger.</summary>
    private int _dropped;

    /// <param name="text">Of <see cref="Serialize"/>; empty for a new history.</param>
    /// <param name="change">With which a new one begins.</param>
    public CountHistory(string? text = null, int change = 0)
    {
        KeyValueList.Deserialize(text).BrowseKeyValues((id, total) => _runs.Add(new Run(id, Total.Parse(total))));
        if (_runs.Count == 0)
            Begin(change);
        else
            _runs.Add(new Run(_runs[^1].Total));
    }

    private void Begin(int change)
    {
        _runs.Clear();
        _runs.AddRange([new Run(default), new Run(default)]);
        Add(change);
    }

    public string Serialize()
    {
        var list = new KeyValueList();
        AddTo(list, 0);
        return list.Serialize();
    }

    public void Add(int change)
        => _runs[^1].Total = new Total(_runs[^1].Total.Earned + Math.Max(0, change), _runs[^1].Total.Spent + Math.Max(0, -change));

    /// <summary>What was earned, less what was spent, that the ledger doesn't have.</summary>
    public int GetMissing(KeyValueList ledger)
    {
        // If the last ledger had arrived, this one would show it.
        _dropped = 0;
        var last = FindLastKnown(ledger);
        // Nobody can tell what the server has got of this copy. Nothing may count twice, so it begins anew.
        if (last == 0)
            Begin(0);
        // Another copy may have got further with the same run.
        var known = last > 0 ? Total.Min(_runs[last].Total, Total.Parse(ledger.GetValue(_runs[last].ID))) : default;
        return _runs[^1].Total.Left - known.Left;
    }

    /// <summary>The ledger knows none of the runs that are left, and may know some that were dropped.</summary>
    public bool HasOutgrown(KeyValueList ledger) => _runs.Count > MostRuns && FindLastKnown(ledger) <= 0;

    public void WriteTo(KeyValueList ledger)
    {
        AddTo(ledger, Math.Max(1, FindLastKnown(ledger)));
        _dropped = Math.Max(0, _runs.Count - 1 - MostRuns);
        foreach (var run in _runs.GetRange(1, _dropped))
            ledger.Remove(run.ID);
        if (_dropped > 0)
            ledger.SetBool(_runs[0].ID, true);
    }

    /// <summary>The server has got the ledger.</summary>
    public void OnArrived()
    {
        _runs.RemoveRange(1, _dropped);
        _dropped = 0;
    }

    private int FindLastKnown(KeyValueList ledger) => _runs.FindLastIndex(run => ledger.HasKey(run.ID));

    /// <summary>Runs without a change are left out.</summary>
    private void AddTo(KeyValueList list, int first)
    {
        foreach (var run in _runs.Skip(first).DistinctBy(static run => run.Total))
            list.SetValue(run.ID, Total.Max(run.Total, Total.Parse(list.GetValue(run.ID))).ToString());
    }

    private sealed class Run(string id, Total total)
    {
        public Run(Total total) : this(RandomNumberGenerator.GetHexString(8, lowercase: true), total)
        {
        }

        public string ID => id;

        public Total Total { get; set; } = total;
    }

    private readonly record struct Total(int Earned, int Spent)
    {
        public int Left => Earned - Spent;

        public static Total Parse(string? text)
        {
            JsonHelper.Split(text, JsonHelper.ParamSeparator, out int earned, out var spent, out _);
            return new Total(earned, spent);
        }

        public static Total Min(Total a, Total b) => new(Math.Min(a.Earned, b.Earned), Math.Min(a.Spent, b.Spent));

        public static Total Max(Total a, Total b) => new(Math.Max(a.Earned, b.Earned), Math.Max(a.Spent, b.Spent));

        public override string ToString() => JsonHelper.Join([Earned, Spent]);
    }
}
