/*
 * Multiplies remembered alphas by the value of a controller, where Fade would overwrite them. The
 * base class feeds each value to Apply, and the adapter does the scaling.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Scales the alphas that things had when their adapter was made; 1 puts them back.</summary>
public sealed class FadeFactor : ValueAction<float>
{
    private readonly ColorAdapter _colorAdapter;

    private FadeFactor(ColorAdapter colorAdapter, FloatController factorController)
        : base(factorController)
        => _colorAdapter = colorAdapter;

    public static FadeFactor Create(ColorAdapter colorAdapter, FloatController factorController)
        => new(colorAdapter, factorController);

    /// <summary>
    /// Making the adapter here fixes the alphas to scale at creation, not at play: one of 0.8
    /// becomes 0.4 at factor 0.5.
    /// </summary>
    public static FadeFactor Create(
        GameObject gameObject, FloatController factorController, RendererType rendererType = RendererType.All, bool hasFlags = false)
        => new(ColorAdapter.Create(gameObject, rendererType, hasFlags), factorController);

    protected override void Apply(float value) => _colorAdapter.SetAlphaFactor(value);
}
