using System;
using System.Numerics;

namespace Nimbril;

/// <summary>A place of the board that is played.</summary>
public sealed partial class Cell : BaseCell
{
    private readonly Board _board;
    private bool _isBreakOnDamaged;

    public Cell(Board board, int id, int row, int column, Vector3 position) : base(id, row, column, position) => _board = board;

    /// <summary>How many cars of the match that is being applied stand next to it.</summary>
    public int AdjacentDamageCount { get; set; }

    /// <summary>When the score of the last car that left here shows, and how many wait behind it.</summary>
    public float LastCarScoreTime { get; set; }

    public int CarScoreOverlapCount { get; set; }

    public bool HasCar => Object is Car;

    public Car? GetCar() => Object as Car;

    public Vehicle? GetVehicle() => Object as Vehicle;

    public bool HasSnow => GroundAbove?.Type == EntityType.Snow;

    public bool HasGrass => GroundAbove?.Type == EntityType.Grass;

    protected override bool IsLoading => _board.IsLoading;

    public override void Add(Entity entity)
    {
        entity.Cell = this;
        Add(entity, startSortingOrder: 0);
        if (entity.StirsBoard)
            _board.SetDirty();
    }

    /// <summary>A part of something that covers several cells: its owner keeps the sorting and the turn.</summary>
    public void Add(EntityItem item)
    {
        item.Cell = this;
        Put(item);
    }

    public override void Remove(Entity entity)
    {
        base.Remove(entity);
        entity.Cell = null;
        _board.SetDirty();
    }

    /// <summary>A vehicle that drives on in this direction leaves the board from here.</summary>
    public bool IsExit(Direction moveDirection)
        => moveDirection != Direction.None && _board.GetNeighbourCell(this, moveDirection) is null;

    /// <summary>
    /// Special cars and road rollers hit everything here, from the top down; of any other hit the first that reacts
    /// takes all. The answer is how long the reaction lasts, below 0 when nothing reacts.
    /// </summary>
    public float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        _isBreakOnDamaged = false;
        var hitsAll = damageType.IsSpecialCarOrRoadRoller();
        var longest = -1f;
        for (var i = LayerCount - 1; i >= 0; i--)
        {
            if (GetLayer(i) is not { } entity)
                continue;
            var time = entity.OnDamaged(damageType, damageInfo);
            if (!hitsAll)
            {
                longest = time;
                if (time >= 0)
                    break;
                continue;
            }
            longest = Math.Max(longest, time);
            if (_isBreakOnDamaged)
                break;
        }
        return longest;
    }

    /// <summary>Something that is being hit takes it for all below.</summary>
    public void BreakOnDamaged() => _isBreakOnDamaged = true;

    /// <summary>The ground under a matched car.</summary>
    public void OnDamagedByMatching(EntityColor color)
    {
        GroundAbove?.OnDamaged(DamageType.Matching, DamageInfo.SharedDamageColor(color));
        Ground?.OnDamaged(DamageType.Matching, DamageInfo.SharedDamageColor(color));
    }
}
