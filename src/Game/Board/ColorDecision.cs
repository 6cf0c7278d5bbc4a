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

    /// <summary>
    /// The next colour that is accepted. When the supply has none of those, any accepted colour that
    /// <paramref name="findOther"/> knows, else the supply's own.
    /// </summary>
    public EntityColor Get(Func<Func<EntityColor, bool>, EntityColor>? findOther = null)
    {
        var color = GetColor();
        if (_colorAccepter is null)
            return color;
        for (var i = 0; i < MaxTries && !_colorAccepter(color); i++)
            color = GetColor();
        if (_colorAccepter(color) || findOther is null)
            return color;
        var other = findOther(_colorAccepter);
        return other == EntityColor.None ? color : other;
    }

    public virtual EntityColor GetColor() => _lastColor;

    /// <summary>Another colour than that one, if there is any.</summary>
    public virtual EntityColor GetColorExclude(EntityColor excludeColor) => _lastColor;

    /// <summary>The colour won't come again in this level.</summary>
    public virtual void Remove(EntityColor color) { }

    public void SetLastColor(EntityColor color)
    {
        _sameCount = color == _lastColor ? _sameCount + 1 : 1;
        _lastColor = color;
    }
}
