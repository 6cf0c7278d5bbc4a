using System.Collections.Generic;

namespace Nimbril;

/// <summary>Listeners in the order of registration, of which only the newest that is still there gets its turn.</summary>
internal sealed class NewestListener<T> where T : class
{
    private readonly List<T> _listeners = [];

    public T? Current { get; private set; }

    public void Add(T listener)
    {
        _listeners.Add(listener);
        Current = listener;
    }

    public void Remove(T listener)
    {
        if (!_listeners.Remove(listener))
            return;
        if (_listeners.Count == 0)
            Current = null;
        else if (ReferenceEquals(Current, listener))
            Current = _listeners[^1];
    }
}
