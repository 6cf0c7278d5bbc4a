using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// A weighted random choice among numbered choices, with forced ones served first. A disabled choice keeps its
/// weight as a negative number; a weight of 0 is no choice.
/// </summary>
public class DecisionHelper(int count = 10)
{
    private readonly int _choiceCount = count;
    private readonly float[] _weights = new float[count];
    private float _totalWeight;
    private Stack<int>? _preferredChoices;

    public bool HasChoice()
        => _preferredChoices is { Count: > 0 } || (_totalWeight > 0 && Array.Exists(_weights, weight => weight > 0));

    public bool IsChoiceEnabled(int index) => _weights[index] > 0;

    public void SetChoiceEnabled(int index, bool enabled)
    {
        if (enabled != IsChoiceEnabled(index))
            SetWeight(index, -_weights[index]);
    }

    public void RemoveChoice(int index)
    {
        if (IsChoiceEnabled(index))
            SetWeight(index, 0);
    }

    public float GetWeight(int index) => _weights[index];

    public void SetWeight(int index, float weight)
    {
        if (_weights[index] > 0)
            _totalWeight -= _weights[index];
        _weights[index] = weight;
        if (weight > 0)
            _totalWeight += weight;
    }

    /// <summary>Forces a choice; the last one pushed comes first.</summary>
    public void Push(int choice) => (_preferredChoices ??= new Stack<int>()).Push(choice);

    /// <summary>-1 when none is forced.</summary>
    public int GetPreferredChoice() => _preferredChoices is { Count: > 0 } ? _preferredChoices.Pop() : -1;

    /// <summary>-1 when there is no choice.</summary>
    public int GetRandomChoice()
    {
        if (_totalWeight <= 0)
            return -1;
        var rest = Chance.Value * _totalWeight;
        for (var i = 0; i < _choiceCount; i++)
        {
            if (_weights[i] <= 0)
                continue;
            if (rest <= _weights[i])
                return i;
            rest -= _weights[i];
        }
        return -1;
    }

    public int GetRandomChoice(int excludeChoice)
    {
        var wasEnabled = IsChoiceEnabled(excludeChoice);
        SetChoiceEnabled(excludeChoice, false);
        var choice = GetRandomChoice();
        if (wasEnabled)
            SetChoiceEnabled(excludeChoice, true);
        return choice;
    }

    public int Select()
    {
        var choice = GetPreferredChoice();
        return choice < 0 ? GetRandomChoice() : choice;
    }
}
