using System.Collections.Generic;

namespace Nimbril;

/// <summary>Free items, oldest first. An item returned twice is handed out twice.</summary>
public class Pool<T>(int capacity) where T : new()
{
    private readonly Queue<T> _items = new(capacity);

    public T Get() => _items.TryDequeue(out var item) ? item : new T();

    public void Return(T item) => _items.Enqueue(item);

    public void Clear() => _items.Clear();
}
