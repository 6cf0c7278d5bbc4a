using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>A bag that is dealt to its end and then shuffled anew, without long runs of one colour.</summary>
public sealed class CycleRandomColorDecision : ColorDecision
{
    private readonly int[] _randomIndices;
    private List<EntityColor> _colors = [];
    private List<EntityColor> _tmpColors = [];
    private int _colorCount;
    private int _nextIndex;

    public CycleRandomColorDecision(int[] rates, int repeatCount, int maxSame) : base(maxSame)
    {
        for (var color = 0; color < rates.Length; color++)
        {
            if (rates[color] <= 0)
                continue;
            _colorCount++;
            for (var i = 0; i < repeatCount * rates[color]; i++)
                _colors.Add(color.ToEntityColor());
        }
        _randomIndices = new int[_colors.Count];
        if (_colorCount == 1)
            ReduceColors();
        else
            SwapColors();
    }

    /// <summary>One is enough when all are the same.</summary>
    private void ReduceColors()
    {
        if (_colors.Count > 1 && _colors.TrueForAll(color => color == _colors[0]))
            _colors.RemoveRange(1, _colors.Count - 1);
    }

    private void SwapColors()
    {
        if (_colors.Count < 2)
            return;
        var last = _lastColor;
        var run = 0;
        _tmpColors.Clear();
        while (_colors.Count > 0)
        {
            var index = Chance.Range(0, _colors.Count);
            if (_colors[index] == last && run >= _maxSame && _colors.Count > 1)
            {
                index = _colors.FindIndex(0, _colors.Count - 1, color => color != last);
                if (index < 0)
                {
                    _tmpColors.AddRange(_colors);
                    _colors.Clear();
                    break;
                }
            }
            var color = _colors[index];
            run = color == last ? run + 1 : 1;
            last = color;
            _tmpColors.Add(color);
            _colors.RemoveAt(index);
        }
        (_colors, _tmpColors) = (_tmpColors, _colors);
    }

    public override EntityColor GetColor()
    {
        if (_colors.Count == 0)
            return _lastColor;
        if (_colors.Count == 1)
        {
            SetLastColor(_colors[0]);
            return _lastColor;
        }
        while (true)
        {
            if (_nextIndex >= _colors.Count)
            {
                SwapColors();
                _nextIndex = 0;
            }
            SetLastColor(_colors[_nextIndex++]);
            if (_sameCount <= _maxSame)
                return _lastColor;
        }
    }

    public override EntityColor GetColorExclude(EntityColor excludeColor)
    {
        Helper.MakeRandomIndices(_randomIndices, _colors.Count);
        for (var i = 0; i < _colors.Count; i++)
        {
            if (_colors[_randomIndices[i]] != excludeColor)
                return _colors[_randomIndices[i]];
        }
        return _lastColor;
    }

    public override bool HasColorExclude(EntityColor excludeColor) => _colors.Exists(color => color != excludeColor);

    public override void Remove(EntityColor color)
    {
        if (_colors.RemoveAll(other => other == color) > 0)
        {
            if (_colorCount == 3)
                _maxSame = Math.Min(_maxSame, 2);
            if (_colorCount == 2)
                ReduceColors();
            else
                SwapColors();
            _colorCount--;
        }
        _nextIndex = 0;
    }
}
