using System;

namespace Nimbril;

/// <summary>A pooled list that takes additions while it is being walked: they join at the next walk.</summary>
public class PoolList<T> where T : new()
{
    private readonly LinkedPool<T> _pool = new();
    private readonly LinkedList<T> _list = new();
    private readonly LinkedList<T> _addList = new();

    /// <summary>Sees the value of every node that goes back to the pool.</summary>
    public Action<T>? ReturnCallback
    {
        get => _pool.ReturnCallback;
        set => _pool.ReturnCallback = value;
    }

    public int Count => _list.Count + _addList.Count;

    public bool IsEmpty => _list.IsEmpty && _addList.IsEmpty;

    /// <summary>A free node: fill its value, then <see cref="Add"/> it.</summary>
    public LinkedNode<T> Get() => _pool.RemoveFirst() ?? new LinkedNode<T>();

    public void Add(LinkedNode<T> node) => _addList.Add(node);

    public void Traverse(Func<T, bool> remove)
    {
        _list.Append(_addList);
        _list.Traverse(remove, _pool);
    }

    public void Clear()
    {
        _list.ReturnToPool(_pool);
        _addList.ReturnToPool(_pool);
    }
}
