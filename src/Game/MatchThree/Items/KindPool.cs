using System;
using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>Keeps used objects by their kind, under a hidden holder that lasts from one visit of the scene to the next.</summary>
internal sealed class KindPool<TKind, T>(string name, Func<TKind, GameObject> getTemplate) where TKind : struct, Enum where T : Component
{
    private readonly Dictionary<TKind, Stack<T>> _stacks = [];
    private GameObject? _holder;

    /// <summary>What is handed out, the oldest first.</summary>
    public List<T> Live { get; } = [];

    public T Take(TKind kind, Transform parent)
    {
        if (GetStack(kind).TryPop(out var thing))
            thing.transform.SetParent(parent, worldPositionStays: false);
        else
            thing = getTemplate(kind).Copy(parent).GetComponent<T>()!;
        Live.Add(thing);
        return thing;
    }

    /// <summary>False, and nothing happens, when it is back already.</summary>
    public bool Return(TKind kind, T thing)
    {
        if (!Live.Remove(thing) || !thing.Exists())
            return false;
        if (!_holder.Exists())
        {
            _holder = new GameObject(name).Hidden();
            _holder.KeepAcrossScenes();
        }
        thing.StopRoutines();
        thing.transform.SetParent(_holder.transform, worldPositionStays: false);
        thing.transform.ResetLocalTransform();
        GetStack(kind).Push(thing);
        return true;
    }

    /// <summary>Makes this many now, so that no frame of the game has to.</summary>
    public void PreLoad(TKind kind, int count, Transform parent)
    {
        if (GetStack(kind).Count >= count)
            return;
        var things = new T[count];
        for (var i = 0; i < count; i++)
            things[i] = Take(kind, parent);
        foreach (var thing in things)
            Return(kind, thing);
    }

    /// <summary>Destroys what waits to be handed out.</summary>
    public void Clear()
    {
        _stacks.Clear();
        _holder.OrNull()?.Destroy();
        _holder = null;
    }

    private Stack<T> GetStack(TKind kind) => _stacks.TryGetValue(kind, out var stack) ? stack : _stacks[kind] = [];
}
