using System.Collections.Generic;

namespace Nimbril;

/// <summary>Something that can make another of its kind beside itself.</summary>
public interface ISpreading
{
    /// <summary>False when it finds no place; the callback comes only after true, when the new one has appeared.</summary>
    bool TrySpread(Callback callback);
}

/// <summary>
/// All of one spreading kind on the board. One of them spreads at the start of every turn, but not in the first, and not after a
/// turn in which one was destroyed.
/// </summary>
public sealed class Spreader<T> where T : ISpreading
{
    private readonly List<T> _members = [];
    private readonly List<T> _shuffled = [];
    private bool _skipsTurn = true;

    public IReadOnlyList<T> Members => _members;

    public void Add(T member) => _members.Add(member);

    /// <summary>It has left without being hit.</summary>
    public void OnRemoved(T member) => _members.Remove(member);

    public void OnDestroyed(T member)
    {
        _members.Remove(member);
        _skipsTurn = true;
    }

    public void TrySpawn(Callback callback)
    {
        if (_skipsTurn)
        {
            _skipsTurn = false;
            callback();
            return;
        }
        _shuffled.Clear();
        _shuffled.AddRange(_members);
        _shuffled.Swap();
        foreach (var member in _shuffled)
        {
            if (member.TrySpread(callback))
                return;
        }
        callback();
    }
}
