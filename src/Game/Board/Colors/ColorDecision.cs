using System;

namespace Nimbril;

/// <summary>Where the colours of new cars come from.</summary>
public abstract class ColorDecision(int maxSame)
{
    /// <summary>Enough to come past every colour of any supply several times.</summary>
    private const int MaxTries = 200;

    protected int _maxSame = maxSame;
    protected int _sameCount;
    protected EntityColor _lastColor = EntityColor.None;
    private Func<EntityColor, bool>? _colorAccepter;

    public void SetColorAccepter(Func<EntityColor, bool>? accepter) => _colorAccepter = accepter;

    /// <summary>The next colour that is accepted; when the supply has none of those, one of the second choice, else any.</summary>
    public EntityColor Get(Func<EntityColor, bool>? secondChoice = null)
        => TryGet(_colorAccepter, out var color) || TryGet(secondChoice, out color) ? color : GetColor();

    private bool TryGet(Func<EntityColor, bool>? accept, out EntityColor color)
    {
        color = EntityColor.None;
        for (var i = 0; i < MaxTries; i++)
        {
            color = GetColor();
            if (accept is null || accept(color))
                return true;
        }
        return false;
    }

    public virtual EntityColor GetColor() => _lastColor;

    /// <summary>Another colour than that one, if there is any.</summary>
    public virtual EntityColor GetColorExclude(EntityColor excludeColor) => _lastColor;

    public virtual bool HasColorExclude(EntityColor excludeColor) => false;

    /// <summary>The colour won't come again in this level.</summary>
    public virtual void Remove(EntityColor color) { }

    public void SetLastColor(EntityColor color)
    {
        _sameCount = color == _lastColor ? _sameCount + 1 : 1;
        _lastColor = color;
    }
}
