/*
 * Sets the width, the height or both, as switched on, to the preferred length that LayoutSize
 * reports for the rectangle; changing either switch marks it dirty.
 */
namespace Engine;

/// <summary>Makes its rectangle as large as what it holds: its text, its image or its laid-out children.</summary>
public sealed class ContentSizeFitter : LayoutController
{
    private bool _fitsWidth, _fitsHeight;

    public bool FitsWidth
    {
        get => _fitsWidth;
        set
        {
            _fitsWidth = value;
            SetDirty();
        }
    }

    public bool FitsHeight
    {
        get => _fitsHeight;
        set
        {
            _fitsHeight = value;
            SetDirty();
        }
    }

    /// <summary>
    /// The count is checked first, which spares the component search on rectangles without
    /// controllers. A fitter that is disabled or inactive doesn't count.
    /// </summary>
    internal static bool Fits(RectTransform rect, Axis axis)
        => rect.LayoutControllers > 0 && rect.gameObject.GetComponent<ContentSizeFitter>() is { IsActiveAndEnabled: true } fitter
            && (axis == Axis.Horizontal ? fitter._fitsWidth : fitter._fitsHeight);

    /// <summary>
    /// Handles one axis per call and leaves the other side's length alone.
    /// </summary>
    internal override void Arrange(RectTransform rect, Axis axis)
    {
        if (axis == Axis.Horizontal && _fitsWidth)
            rect.Size = rect.Size with { X = LayoutSize.Of(rect, axis).Preferred };
        else if (axis == Axis.Vertical && _fitsHeight)
            rect.Size = rect.Size with { Y = LayoutSize.Of(rect, axis).Preferred };
    }
}
