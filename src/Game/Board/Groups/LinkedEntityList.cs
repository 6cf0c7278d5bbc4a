using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One group of entities on 4-connected cells.</summary>
public sealed class LinkedEntityList
{
    private static readonly PerGame<Pool<LinkedEntityList>> _pool = new(() => new Pool<LinkedEntityList>(10));

    private readonly List<LinkedEntity> _linkedEntities = [];

    public int Count => _linkedEntities.Count;

    public IReadOnlyList<LinkedEntity> LinkedEntities => _linkedEntities;

    public void Add(Entity entity)
    {
        var added = LinkedEntity.GetFromPool();
        added.Construct(entity);
        for (var i = 0; i < _linkedEntities.Count && !added.LinkedAll(); i++)
            added.Link(_linkedEntities[i]);
        _linkedEntities.Add(added);
    }

    /// <summary>All -1 for an empty list.</summary>
    public void GetAABB(out int row1, out int column1, out int row2, out int column2)
    {
        (row1, column1, row2, column2) = (-1, -1, -1, -1);
        for (var i = 0; i < _linkedEntities.Count; i++)
        {
            var cell = _linkedEntities[i].Cell;
            (row1, row2) = (i == 0 ? cell.Row : Math.Min(row1, cell.Row), Math.Max(row2, cell.Row));
            (column1, column2) = (i == 0 ? cell.Column : Math.Min(column1, cell.Column), Math.Max(column2, cell.Column));
        }
    }

    public static LinkedEntityList GetFromPool() => _pool.Value.Get();

    public void ReturnToPool()
    {
        foreach (var linkedEntity in _linkedEntities)
            linkedEntity.ReturnToPool();
        _linkedEntities.Clear();
        _pool.Value.Return(this);
    }

    public static void ReturnToPool(List<LinkedEntityList> lists)
    {
        foreach (var list in lists)
            list.ReturnToPool();
        lists.Clear();
    }

    public static void ClearPool() => _pool.Value.Clear();
}
