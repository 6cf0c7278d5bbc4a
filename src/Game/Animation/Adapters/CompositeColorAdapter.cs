/*
 * Fans colour writes out to a list of adapters and keeps the last written colour in a field, since
 * the parts themselves may differ. Resets and alpha factors are delegated, so that each part works
 * from its own start alpha.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Changes all of its parts, each from the alpha that it met. It reads what was last written, at first the first part's.</summary>
public sealed class CompositeColorAdapter(List<ColorAdapter> colorAdapters) : ColorAdapter(colorAdapters.ForceGet(0)?.GameObject)
{
    private readonly List<ColorAdapter> _colorAdapters = colorAdapters;
    private Color _color = colorAdapters.ForceGet(0)?.Color ?? default;

    public override Color Color
    {
        get => _color;
        set
        {
            foreach (var adapter in _colorAdapters)
                adapter.Color = value;
            _color = value;
        }
    }

    /// <summary>
    /// Goes part by part, because a write through Color would give the parts one common alpha. The
    /// getter is inherited and reads the stored colour.
    /// </summary>
    public override Vector3 RGB
    {
        set
        {
            foreach (var adapter in _colorAdapters)
                adapter.RGB = value;
            _color = new Color(value.X, value.Y, value.Z, _color.A);
        }
    }

    public override float Alpha
    {
        set
        {
            foreach (var adapter in _colorAdapters)
                adapter.Alpha = value;
            _color = _color.WithAlpha(value);
        }
    }

    public override void ResetAlpha()
    {
        foreach (var adapter in _colorAdapters)
            adapter.ResetAlpha();
    }

    public override void SetAlphaFactor(float factor)
    {
        // Parts that began at alpha 1 and 0.4 get 0.5 and 0.2 from a factor of 0.5.
        foreach (var adapter in _colorAdapters)
            adapter.SetAlphaFactor(factor);
        _color = _color.WithAlpha(factor);
    }
}
