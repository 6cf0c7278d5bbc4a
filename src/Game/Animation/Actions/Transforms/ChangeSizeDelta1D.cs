/*
 * Drives the x or y of a SizeDelta from a float controller. ValueAction supplies the values, and
 * Apply reads the present SizeDelta, replaces one side and writes it back, so the other side may
 * change at the same time.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Changes the width or the height of a part of the interface.</summary>
public sealed class ChangeSizeDelta1D : ValueAction<float>
{
    private readonly RectTransform _rectTransform;
    private readonly Dimension _dimension;

    private ChangeSizeDelta1D(RectTransform rectTransform, Dimension dimension, FloatController controller)
        : base(controller)
        => (_rectTransform, _dimension) = (rectTransform, dimension);

    /// <summary>
    /// A Sequence2 adds 0 for this change, however long the controller runs, but still waits until
    /// it has finished.
    /// </summary>
    public override float Duration => 0;

    public static ChangeSizeDelta1D Create(RectTransform rectTransform, Dimension dimension, FloatController controller)
        => new(rectTransform, dimension, controller);

    public static ChangeSizeDelta1D CreateSizeDeltaX(RectTransform rectTransform, FloatController controller)
        => new(rectTransform, Dimension.X, controller);

    public static ChangeSizeDelta1D CreateSizeDeltaY(RectTransform rectTransform, FloatController controller)
        => new(rectTransform, Dimension.Y, controller);

    protected override void Apply(float value)
        => _rectTransform.SizeDelta = _rectTransform.SizeDelta.With(_dimension, value);
}
