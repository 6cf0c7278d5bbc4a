/*
 * Drives one axis of a local scale from a float controller. Apply replaces just that axis in the
 * present scale, so several can run on different axes. A Scale on the same object would overwrite
 * them, as it writes the whole vector.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Scales an object along one axis.</summary>
public sealed class Scale1D : ValueAction<float>
{
    private readonly Transform _transform;
    private readonly Dimension _dimension;

    private Scale1D(EngineObject thing, Dimension dimension, FloatController controller)
        : base(controller)
        => (_transform, _dimension) = (thing.GetObject().transform, dimension);

    public static Scale1D Create(EngineObject thing, Dimension dimension, FloatController controller)
        => new(thing, dimension, controller);

    public static Scale1D CreateScaleX(EngineObject thing, FloatController controller) => new(thing, Dimension.X, controller);

    public static Scale1D CreateScaleY(EngineObject thing, FloatController controller) => new(thing, Dimension.Y, controller);

    protected override void Apply(float value)
        => _transform.LocalScale = _transform.LocalScale.With(_dimension, value);
}
