using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>
/// A number for each level, the better the greater, in packs of levels under a key each. Merged, every level keeps the
/// better number.
/// </summary>
public abstract class LevelPacksController(string keyPrefix, int levelsPerGroup) : DataController2
{
    /// <summary>How far a store is searched for packs beyond the game's last level; there may be gaps between them.</summary>
    private const int SearchedGroups = 100;

    private readonly Dictionary<int, int[]> _groups = [];

    /// <summary>Packs for all levels of the game, and for those beyond that somebody played.</summary>
    public int GroupCount => _groups.Keys.Aggregate((Configs.MAX_LEVEL - 1) / levelsPerGroup, Math.Max) + 1;

    public string GetGroupKey(int groupIndex) => keyPrefix + (groupIndex + 1);

    public bool GetGroupIndex(string key, out int groupIndex)
    {
        var number = key.StartsWith(keyPrefix, StringComparison.Ordinal) ? key[keyPrefix.Length..].ToInt() : 0;
        groupIndex = Math.Max(0, number - 1);
        return number > 0;
    }

    /// <summary>False for a level below 1.</summary>
    public bool GetIndices(int level, out int groupIndex, out int levelIndex)
    {
        (groupIndex, levelIndex) = level < 1 ? (0, 0) : Math.DivRem(level - 1, levelsPerGroup);
        return level >= 1;
    }

    /// <summary>0 for a level without one.</summary>
    protected int Get(int level)
        => GetIndices(level, out var group, out var index) && _groups.TryGetValue(group, out var values) && index < values.Length
            ? values[index] : 0;

    protected void Set(int level, int value)
    {
        if (!GetIndices(level, out var group, out var index) || Get(level) == value)
            return;
        if (!_groups.TryGetValue(group, out var values))
            _groups[group] = values = new int[levelsPerGroup];
        values[index] = value;
        OnValueChanged();
    }

    protected IEnumerable<int> All => _groups.Values.SelectMany(values => values);

    /// <summary>Up to the last level that has a number; empty when none has.</summary>
    protected abstract string Serialize(ReadOnlySpan<int> values);

    protected abstract int[] Deserialize(string text);

    private string Serialize(int[] values) => Serialize(values.AsSpan().TrimEnd(0));

    /// <summary>Null when the store has no such pack.</summary>
    private int[]? Read(IDictionary store, int group)
    {
        if (store.GetString(GetGroupKey(group)) is not { Length: > 0 } text)
            return null;
        var values = Deserialize(text);
        if (values.Length < levelsPerGroup)
            Array.Resize(ref values, levelsPerGroup);
        return values;
    }

    private static void Write(IDictionary store, string key, string text)
    {
        if (text.Length == 0)
            store.RemoveKey(key);
        else
            store.SetString(key, text);
    }

    /// <summary>The packs that this value or the store has.</summary>
    private int[] FindGroups(IDictionary store)
        => [.. Enumerable.Range(0, Math.Max(GroupCount, SearchedGroups))
            .Where(group => _groups.ContainsKey(group) || store.HasKey(GetGroupKey(group)))];

    public virtual void Reset() => _groups.Clear();

    public virtual void Read(IDictionary store)
    {
        Reset();
        foreach (var group in FindGroups(store))
        {
            if (Read(store, group) is { } values)
                _groups[group] = values;
        }
    }

    public virtual void Write(IDictionary store)
    {
        var count = GroupCount;
        for (var group = 0; group < count; group++)
            Write(store, GetGroupKey(group), _groups.TryGetValue(group, out var values) ? Serialize(values) : "");
    }

    public override void SetDefault() => Reset();

    public override void AddKeys(List<string> keys)
    {
        var count = GroupCount;
        for (var group = 0; group < count; group++)
            keys.Add(GetGroupKey(group));
    }

    public override void ReadLocal(LocalDictionary dict)
    {
        Read(dict);
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict) => Write(dict);

    public override void ReadCloud(CloudController cloud) => Read(cloud);

    public override void WriteCloud(CloudController cloud) => Write(cloud);

    public override void SyncCloud(CloudController cloud) => Merge(cloud);

    /// <summary>Answers whether the server's side got anything better.</summary>
    protected bool Merge(IDictionary cloud)
    {
        var isCloudChanged = false;
        foreach (var group in FindGroups(cloud))
        {
            var theirs = Read(cloud, group) ?? [];
            var ours = _groups.GetValueOrDefault(group) ?? [];
            var best = new int[Math.Max(theirs.Length, ours.Length)];
            for (var i = 0; i < best.Length; i++)
                best[i] = Math.Max(theirs.ElementAtOrDefault(i), ours.ElementAtOrDefault(i));
            if (!IsSame(best, ours))
            {
                _groups[group] = best;
                OnValueChanged();
            }
            if (!IsSame(best, theirs))
            {
                isCloudChanged = true;
                Write(cloud, GetGroupKey(group), Serialize(best));
            }
        }
        return isCloudChanged;
    }

    private static bool IsSame(int[] a, int[] b) => a.AsSpan().TrimEnd(0).SequenceEqual(b.AsSpan().TrimEnd(0));
}
