using System.Numerics;

namespace Engine;

/// <summary>
/// Holds the parts of a screen that has a layout of its own for wide windows. In an upright window it is the canvas. In a
/// wide one it covers the window and is at least 1860 wide and 1280 high, in pixels of the design: in a window that is nearly
/// square all of it gets smaller. Where each part stands is told by <see cref="UiBuilding.Placed"/>.
/// </summary>
public sealed class WideFrame : Component
{
    /// <summary>For a screen that needs more room at its sides than others.</summary>
    public float MinWidth { get; set; } = UiView.WideDesign.X;

    protected internal override void OnEnabled()
    {
        CanvasScaler.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => CanvasScaler.Remove(this);

    internal void Fit()
    {
        if (gameObject.Rect is not { } rect)
            return;
        var scale = 1f;
        if (Screen.IsWide && rect.Parent is RectTransform canvas)
        {
            var window = UiView.GetWideWindow(MinWidth);
            scale = UiView.Design.Y / window.Y;
            rect.Place(new Vector2(0.5f), window);
        }
        else
        {
            rect.Stretch();
        }
        rect.LocalScale = new Vector3(scale, scale, 1);
    }
}
