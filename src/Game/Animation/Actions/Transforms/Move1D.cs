/*
 * Drives one coordinate of a position from a float controller. ValueAction supplies the values;
 * Apply reads the position afresh each time and replaces a single axis, so motions along other
 * axes can run at once.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Moves an object along one axis and leaves the others to whoever moves them.</summary>
public sealed class Move1D : ValueAction<float>
{
    /// <summary>
    /// Set only here: a new Target doesn't change which object is moved, unlike in Move. The length
    /// differs from Move too, as it is that of the controller.
    /// </summary>
    private readonly Transform _transform;
    private readonly Dimension _dimension;
    private readonly bool _isLocal;

    private Move1D(EngineObject thing, Dimension dimension, FloatController controller, bool isLocal)
        : base(controller)
        => (_transform, _dimension, _isLocal) = (thing.GetObject().transform, dimension, isLocal);

    public static Move1D Create(EngineObject thing, Dimension dimension, FloatController controller, bool local)
        => new(thing, dimension, controller, local);

    public static Move1D CreateMoveX(EngineObject thing, FloatController controller) => new(thing, Dimension.X, controller, false);

    public static Move1D CreateMoveY(EngineObject thing, FloatController controller) => new(thing, Dimension.Y, controller, false);

    public static Move1D CreateMoveLocalX(EngineObject thing, FloatController controller) => new(thing, Dimension.X, controller, true);

    public static Move1D CreateMoveLocalY(EngineObject thing, FloatController controller) => new(thing, Dimension.Y, controller, true);

    protected override void Apply(float value)
        => _transform.SetPosition(_transform.GetPosition(_isLocal).With(_dimension, value), _isLocal);
}
