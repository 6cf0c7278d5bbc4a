namespace Engine;

/// <summary>Makes its rectangle as large as what it holds: its text, its image or its laid-out children.</summary>
public sealed class ContentSizeFitter : LayoutController
{
    private bool fitsWidth, fitsHeight;

    public bool FitsWidth
    {
        get => fitsWidth;
        set
        {
            fitsWidth = value;
            SetDirty();
        }
    }

    public bool FitsHeight
    {
        get => fitsHeight;
        set
        {
            fitsHeight = value;
            SetDirty();
        }
    }

    internal static bool Fits(RectTransform rect, Axis axis)
        => rect.LayoutControllers > 0 && rect.gameObject.GetComponent<ContentSizeFitter>() is { IsActiveAndEnabled: true } fitter
            && (axis == Axis.Horizontal ? fitter.fitsWidth : fitter.fitsHeight);

    internal override void Arrange(RectTransform rect, Axis axis)
    {
        if (axis == Axis.Horizontal && fitsWidth)
            rect.Size = rect.Size with { X = LayoutSize.Of(rect, axis).Preferred };
        else if (axis == Axis.Vertical && fitsHeight)
            rect.Size = rect.Size with { Y = LayoutSize.Of(rect, axis).Preferred };
    }
}
