using System;

namespace Nimbril;

/// <summary>A singly linked list whose nodes move between lists and pools instead of being made anew.</summary>
public class LinkedList<T> where T : new()
{
    private LinkedNode<T>? _head;
    private LinkedNode<T>? _tail;

    public bool IsEmpty => _head == null;

    /// <summary>Walks the chain: for rare use.</summary>
    public int Count
    {
        get
        {
            var count = 0;
            for (var node = _head; node != null; node = node.Next)
                count++;
            return count;
        }
    }

    /// <summary>The node must be detached: its successor would come along.</summary>
    public void Add(LinkedNode<T> node)
    {
        if (_tail == null)
            _head = node;
        else
            _tail.Next = node;
        _tail = node;
    }

    /// <summary>Moves all nodes of the other list to the end of this one.</summary>
    public void Append(LinkedList<T> other)
    {
        if (other._head == null)
            return;
        if (_tail == null)
            _head = other._head;
        else
            _tail.Next = other._head;
        _tail = other._tail;
        other._head = null;
        other._tail = null;
    }

    public LinkedNode<T>? RemoveFirst()
    {
        var node = _head;
        if (node == null)
            return null;
        _head = node.Next;
        if (_head == null)
            _tail = null;
        node.Next = null;
        return node;
    }

    /// <summary>
    /// Visits every value once, in order, and moves the nodes for which the function says true to the pool.
    /// The function must not add to this list or remove from it.
    /// </summary>
    public void Traverse(Func<T, bool> remove, LinkedPool<T> pool)
    {
        LinkedNode<T>? previous = null;
        var node = _head;
        while (node != null)
        {
            if (!remove(node.Value))
            {
                previous = node;
                node = node.Next;
                continue;
            }
            var next = node.Next;
            if (previous == null)
                _head = next;
            else
                previous.Next = next;
            if (next == null)
                _tail = previous;
            node.Next = null;
            pool.Return(node);
            node = next;
        }
    }

    public void ReturnToPool(LinkedPool<T> pool)
    {
        while (RemoveFirst() is { } node)
            pool.Return(node);
    }
}
