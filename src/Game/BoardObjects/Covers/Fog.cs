using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Hides and holds what the level lists before it in its cell. Fog on touching cells thins and clears as one.</summary>
public sealed class Fog : Entity
{
    private static readonly PerGame<List<FogGroup>> _groups = new(() => []);

    private EntityHideController _hideController = new();

    public override EntityType Type => EntityType.Fog;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public FogGroup Group { get; set; } = null!;

    public override bool EnableToEnter(EntityType entityType, Direction direction) => false;

    public void Construct(bool isInfo)
    {
        InfoOnly = isInfo;
        if (isInfo)
            return;
        _hideController = Cell!.CreateEntityHideController();
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, CreateFogGroups);
        MainGameEvent.AddListener(MainGameEventID.BoardHighlighted, PlayAll);
    }

    public static void Clear() => _groups.Value.Clear();

    private static void CreateFogGroups()
    {
        foreach (var area in _board.GetAllLinkedEntityLists(static cell => cell.GetFog()))
            _groups.Value.Add(new FogGroup(_board, area));
    }

    private static void PlayAll()
    {
        foreach (var group in _groups.Value)
            group.Play();
    }

    public override SortingAdapter CreateSortingAdapterForTutorialHighlight() => Group.CreateSortingAdapter();

    /// <summary>It keeps a match from what it hides, also when that match has reached its area elsewhere already.</summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (!damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        var time = Group.OnFogDamaged(damageType);
        return time < 0 && damageType == DamageType.MatchingAdjacent ? 0 : time;
    }

    /// <summary>Thin fog shows what it still holds.</summary>
    internal void OnGroupDamaged()
    {
        if (Group.Level == 1)
            _hideController.Show(vehicleEnabled: false);
    }

    internal void OnGroupDestroyed()
    {
        if (_hideController.Showed)
            _hideController.Release();
        else
            _hideController.Show(vehicleEnabled: true);
        RemoveFromCell();
        gameObject.Destroy();
    }
}
