using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// The colour of whatever an object shows. It remembers the alpha it met, so that an effect can fade relative to it and
/// put it back.
/// </summary>
public abstract partial class ColorAdapter(GameObject? gameObject)
{
    /// <summary>Null when the alpha belongs to an animation.</summary>
    protected float? _startAlpha = 1;

    public GameObject? GameObject { get; } = gameObject;

    public abstract Color Color { get; set; }

    public virtual Vector3 RGB
    {
        get => Color.RGB();
        set => Color = new Color(value.X, value.Y, value.Z, Alpha);
    }

    public virtual float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    public virtual void ResetAlpha() => Alpha = _startAlpha ?? Alpha;

    /// <summary>So much of the remembered alpha; of the present one when an animation changes it.</summary>
    public virtual void SetAlphaFactor(float factor) => Alpha = (_startAlpha ?? Alpha) * factor;
}
