using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>Places the items in groups of one size, such as rows.</summary>
public sealed class ItemsCreator : ItemsCreatorSimple
{
    private readonly List<Transform> _groups = [];

    /// <summary>The template of the groups. The children that it brings along are used as items.</summary>
    public GameObject BaseGroup { get; set; } = null!;

    public int MaxItemInGroup { get; set; } = 2;

    public override Transform GetParentItem(int itemIndex) => GetParent(_groups, MaxItemInGroup, itemIndex);

    protected override void MakeRoom(int itemCount)
    {
        BaseGroup.SetActive(false);
        var groupCount = (itemCount + MaxItemInGroup - 1) / MaxItemInGroup;
        InitGroups(Parent, BaseGroup, groupCount - _groups.Count, AddGroup);
        for (var i = _groups.Count - 1; i >= 0 && i >= groupCount; i--)
            _groups[i].gameObject.SetActive(false);
    }

    private void AddGroup(Transform group)
    {
        _groups.Add(group);
        for (var i = 0; i < group.ChildCount; i++)
            Items.Add(group.GetChild(i).gameObject);
    }
}
