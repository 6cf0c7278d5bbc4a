using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// Draws from a bag in which each choice lies as often as its rate says; an empty bag is filled again.
/// Forced choices come first.
/// </summary>
public class RatedDecisionHelper
{
    private readonly int[] _choices;
    private readonly int _length;
    private int _nextIndex;
    private Stack<int>? _preferredChoices;

    public RatedDecisionHelper(int[] rates)
    {
        _choices = [.. rates.SelectMany((rate, choice) => Enumerable.Repeat(choice, int.Max(rate, 0)))];
        _length = _choices.Length;
    }

    public int[] Choices => _choices;

    public int Length => _length;

    /// <summary>Forces a choice; the last one pushed comes first.</summary>
    public void Push(int choice) => (_preferredChoices ??= new Stack<int>()).Push(choice);

    /// <summary>-1 when nothing has a rate.</summary>
    public int Select()
    {
        if (_preferredChoices is { Count: > 0 })
            return _preferredChoices.Pop();
        if (_length == 0)
            return -1;
        var drawn = Chance.Range(_nextIndex, _length);
        var choice = _choices[drawn];
        (_choices[_nextIndex], _choices[drawn]) = (choice, _choices[_nextIndex]);
        _nextIndex = (_nextIndex + 1) % _length;
        return choice;
    }
}
