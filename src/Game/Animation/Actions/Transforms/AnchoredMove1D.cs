/*
 * Drives one coordinate of an anchored position from a float controller. ValueAction supplies the
 * values, and Apply puts each into the position as it is at that moment, so an x and a y motion
 * can run side by side.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Moves a part of the interface along x or y, counted from its anchors.</summary>
public sealed class AnchoredMove1D : ValueAction<float>
{
    private readonly RectTransform _rectTransform;
    private readonly Dimension _dimension;

    private AnchoredMove1D(RectTransform rectTransform, Dimension dimension, FloatController controller)
        : base(controller)
        => (_rectTransform, _dimension) = (rectTransform, dimension);

    /// <summary>
    /// Hides the length of the controller: a Sequence2 adds 0 for this motion, though it still
    /// waits for its end.
    /// </summary>
    public override float Duration => 0;

    public static AnchoredMove1D Create(RectTransform rectTransform, Dimension dimension, FloatController controller)
        => new(rectTransform, dimension, controller);

    public static AnchoredMove1D CreateMoveX(RectTransform rectTransform, FloatController controller)
        => new(rectTransform, Dimension.X, controller);

    public static AnchoredMove1D CreateMoveY(RectTransform rectTransform, FloatController controller)
        => new(rectTransform, Dimension.Y, controller);

    protected override void Apply(float value)
        => _rectTransform.AnchoredPosition = _rectTransform.AnchoredPosition.With(_dimension, value);
}
