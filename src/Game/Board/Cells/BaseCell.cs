using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Numerics;

namespace Nimbril;

/// <summary>
/// One place of a board with what stands on it: an entity for each layer, from the ground up to four covers above the
/// object.
/// </summary>
public abstract partial class BaseCell : ICell
{
    private readonly int _id;
    private readonly int _row;
    private readonly int _column;
    private readonly Vector3 _position;
    private Entity? _ground;
    private Entity? _groundAbove;
    private Entity? _objectBelow;
    private Entity? _object;
    private List<Entity?>? _objectAboves;

    protected BaseCell(int id, int row, int column, Vector3 position)
        => (_id, _row, _column, _position) = (id, row, column, position);

    public int Id => _id;

    public int Row => _row;

    public int Column => _column;

    public virtual Vector3 Position => _position;

    public Entity? Ground => _ground;

    public Entity? GroundAbove => _groundAbove;

    public Entity? ObjectBelow => _objectBelow;

    /// <summary>The one solid thing here: a vehicle, an obstacle or a target.</summary>
    public Entity? Object => _object;

    /// <summary>The bonus run has hit this cell already.</summary>
    public bool Damaged { get; set; }

    public virtual void Add(IEntity entity) => Add((Entity)entity);

    public abstract void Add(Entity entity);

    protected void Add(Entity entity, int startSortingOrder)
    {
        Put(entity);
        if (entity.Layer >= EntityLayer.Ground)
            entity.SetSortingOrder(startSortingOrder + GetSortingOrder(entity.Layer));
    }

    /// <summary>While a level's text is read, two things in one layer are a fault of the text; later, of the code.</summary>
    protected virtual bool IsLoading => false;

    /// <summary>Takes the place of what its layer held; that one is not told.</summary>
    protected void Put(Entity entity)
    {
        var isFree = GetHolder(entity.Layer) is not { } held || ReferenceEquals(held, entity);
        if (!isFree && IsLoading)
            throw new InvalidOperationException($"{entity.Type} overlaps something in {this}.");
        Debug.Assert(isFree, $"{entity.Type} pushes something out of {this}.");
        switch (entity.Layer)
        {
            case < EntityLayer.Ground: break;
            case EntityLayer.Ground: _ground = entity; break;
            case EntityLayer.GroundAbove: _groundAbove = entity; break;
            case EntityLayer.ObjectBelow: _objectBelow = entity; break;
            case EntityLayer.Object: _object = entity; break;
            default:
                var index = entity.Layer - EntityLayer.ObjectAbove;
                _objectAboves ??= [];
                while (_objectAboves.Count <= index)
                    _objectAboves.Add(null);
                _objectAboves[index] = entity;
                break;
        }
    }

    private int GetSortingOrder(EntityLayer layer) => layer switch
    {
        EntityLayer.Ground => SortingOrders.GetGround(_row),
        EntityLayer.GroundAbove => SortingOrders.GetGroundAbove(_row),
        EntityLayer.ObjectBelow => SortingOrders.GetObjectBelow(_row),
        EntityLayer.Object => SortingOrders.GetObject(_row),
        _ => SortingOrders.GetObjectAbove(_row) + (layer - EntityLayer.ObjectAbove),
    };

    public virtual void Remove(Entity entity)
    {
        if (ReferenceEquals(_ground, entity))
            _ground = null;
        else if (ReferenceEquals(_groundAbove, entity))
            _groundAbove = null;
        else if (ReferenceEquals(_objectBelow, entity))
            _objectBelow = null;
        else if (ReferenceEquals(_object, entity))
            _object = null;
        else if (_objectAboves is not null && _objectAboves.IndexOf(entity) is >= 0 and var index)
            _objectAboves[index] = null;
    }

    public bool IsAt(int row, int column) => _row == row && _column == column;

    public Direction GetDirectionTo(BaseCell other) => new Point(_row, _column).GetDirectionTo(new Point(other._row, other._column));

    public int GetDistance(BaseCell other) => Math.Abs(other._row - _row) + Math.Abs(other._column - _column);

    public override string ToString() => $"({_row}, {_column})";
}
