using System;

namespace Nimbril;

/// <summary>Free nodes; the one returned longest ago is reused first.</summary>
public class LinkedPool<T> : LinkedList<T> where T : new()
{
    public Action<T>? ReturnCallback { get; set; }

    public void Return(LinkedNode<T> node)
    {
        ReturnCallback?.Invoke(node.Value);
        Add(node);
    }
}
