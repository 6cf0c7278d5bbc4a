using System;
using System.Linq;

namespace Nimbril;

/// <summary>A balanced sequence made in advance while all colours are equally frequent, else a shuffled bag.</summary>
public sealed class FixedColorDecision : ColorDecision
{
    private readonly int[] _rates;
    private int[] _colors = [];
    private int _nextIndex;
    private ColorDecision? _fallbackDecision;

    public FixedColorDecision(int[] rates, int repeatCount, int maxSame) : base(maxSame)
    {
        _rates = rates;
        CreateColors(repeatCount, maxSame);
    }

    private void CreateColors(int repeatCount, int maxSame)
    {
        if (RandomColorHelper.CreateRandomColors(_rates) is { } colors)
            (_colors, _nextIndex) = (colors, 0);
        else
            _fallbackDecision = new CycleRandomColorDecision(_rates, repeatCount, maxSame);
    }

    public override EntityColor GetColor()
    {
        if (_fallbackDecision is not null)
            return _fallbackDecision.GetColor();
        if (_nextIndex >= _colors.Length)
            _nextIndex = 0;
        return _colors[_nextIndex++].ToEntityColor();
    }

    public override EntityColor GetColorExclude(EntityColor excludeColor)
    {
        if (_fallbackDecision is not null)
            return _fallbackDecision.GetColorExclude(excludeColor);
        foreach (var color in RandomHelper.GetRandomIndices(_rates.Length).AsSpan(0, _rates.Length))
        {
            if (_rates[color] > 0 && color != (int)excludeColor)
                return color.ToEntityColor();
        }
        return _lastColor;
    }

    public override bool HasColorExclude(EntityColor excludeColor)
        => _fallbackDecision?.HasColorExclude(excludeColor) ?? _rates.Where((rate, color) => rate > 0 && color != (int)excludeColor).Any();

    public override void Remove(EntityColor color)
    {
        if (_fallbackDecision is not null)
        {
            _fallbackDecision.Remove(color);
        }
        else if (color != EntityColor.None && _rates[(int)color] > 0)
        {
            _rates[(int)color] = 0;
            CreateColors(repeatCount: 2, maxSame: 3);
        }
    }
}
