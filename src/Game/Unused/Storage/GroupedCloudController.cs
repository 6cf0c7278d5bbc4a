using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>A copy that keeps each group by itself. A key belongs to the first group that names it; others are not kept.</summary>
public abstract class GroupedCloudController : CloudController
{
    private readonly List<GroupDictionary> _groupDicts = [];
    private readonly Dictionary<string, GroupDictionary> _keyGroupDicts = [];

    public override int DirtyPoints => _groupDicts.Sum(static group => group.DirtyPoints);

    public override bool Empty => KeyCount == 0;

    public override int KeyCount => _groupDicts.Sum(static group => group.KeyCount);

    protected IReadOnlyList<GroupDictionary> Groups => _groupDicts;

    /// <summary>Whether a group names it, with a value or without.</summary>
    public override bool HasKey(string key) => _keyGroupDicts.ContainsKey(key);

    public override bool RemoveKey(string key) => GroupOf(key)?.RemoveKey(key) ?? false;

    public override string? GetString(string key, string? defaultValue = "") => GroupOf(key)?.GetString(key, null) ?? defaultValue;

    public override void SetString(string key, string? value) => GroupOf(key)?.SetString(key, value);

    protected override void OnStartLoad()
    {
        _groupDicts.Clear();
        _keyGroupDicts.Clear();
    }

    /// <summary>Takes a group that was loaded.</summary>
    protected void Add(GroupInfo groupInfo, string json)
    {
        var group = new GroupDictionary(groupInfo, json);
        _groupDicts.Add(group);
        group.BrowseKeys(key => _keyGroupDicts.TryAdd(key, group));
        foreach (var key in groupInfo.Keys)
            _keyGroupDicts.TryAdd(key, group);
    }

    private GroupDictionary? GroupOf(string key) => _keyGroupDicts.GetValueOrDefault(key);
}
