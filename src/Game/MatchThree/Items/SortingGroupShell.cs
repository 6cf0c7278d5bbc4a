using Engine;

namespace MatchThree;

/// <summary>Makes all that is drawn below its object count as one.</summary>
public sealed class SortingGroupShell : Component
{
    public SortingGroup SortingGroup => field ??= GetComponent<SortingGroup>() ?? gameObject.AddComponent<SortingGroup>();

    public int SortingOrder => SortingGroup.SortingOrder;

    public void SetSortingOrder(int order) => SortingGroup.SortingOrder = order;
}
