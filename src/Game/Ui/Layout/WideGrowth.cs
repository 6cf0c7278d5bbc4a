using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Lets the panel in it grow in a wide window until that fills most of the height or the width, with all that hangs on it but the
/// light behind it.
/// </summary>
public sealed class WideGrowth : Component
{
    /// <summary>Of the window.</summary>
    private const float Fill = 0.9f;

    private const float MostGrowth = 4 / 3f;

    protected override void OnEnabled() => Fit();

    /// <summary>The window may have changed, or the panel.</summary>
    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        var rect = gameObject.Rect!;
        var (scale, y) = (1f, 0f);
        if (Screen.IsWide && rect.ChildCount > 0)
        {
            var panel = rect.GetChild(0).gameObject.Rect!;
            var (bottom, top) = Measure(panel);
            var room = Fill * rect.Size.Y;
            var width = room * Screen.Width / Screen.Height;
            scale = Math.Clamp(Math.Min(room / (top - bottom), width / panel.Size.X), 1, MostGrowth);
            // The popup itself moves up, for example, while an offer shows below its panel.
            var lift = gameObject.Popup().Rect!.AnchoredPosition.Y;
            var edge = Math.Max(room, top - bottom) / 2;
            y = Math.Max(-edge - bottom * scale, Math.Min(lift, edge - top * scale)) - lift;
        }
        rect.LocalScale = new Vector3(scale, scale, 1);
        rect.AnchoredPosition = new Vector2(0, y);
    }

    /// <summary>With what hangs on the panel and on its sheet. Other parts are as large as all in them.</summary>
    private static (float Bottom, float Top) Measure(RectTransform part)
    {
        var (bottom, top) = (part.Rect.YMin, part.Rect.YMax);
        for (var i = 0; part.Name is PopupBuilding.PanelName or PopupBuilding.SheetName && i < part.ChildCount; i++)
        {
            if (part.GetChild(i) is not RectTransform { gameObject.ActiveSelf: true } child
                || child.GetComponent<Graphic>() is { RaycastTarget: false })
                continue;
            var (low, high) = Measure(child);
            (bottom, top) = (Math.Min(bottom, low), Math.Max(top, high));
        }
        return (part.LocalPosition.Y + bottom * part.LocalScale.Y, part.LocalPosition.Y + top * part.LocalScale.Y);
    }
}
