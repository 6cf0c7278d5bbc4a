using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The parts that pages of the home screen are made of.</summary>
public static class PageBuilding
{
    private const float Width = 660;

    /// <summary>A sheet with a ribbon between the top bar and the tabs. The map behind it can't be touched.</summary>
    /// <param name="wideWidth">In a wide window, for a page that has more to show there.</param>
    /// <param name="isHigh">In a wide window bar and tabs stand at its side, and it reaches from edge to edge. For a long list.</param>
    public static GameObject Sheet(this GameObject page, TextID title, float wideWidth = Width, bool isHigh = false)
    {
        page.RectChild("Blocker").With<TouchArea>().With<WindowCover>();
        var sheet = page.RectChild("Sheet").Image("ui/panel").Placed(
            static sheet => Place(sheet, Width, isHigh: false), sheet => Place(sheet, wideWidth, isHigh));
        sheet.RectChild("Title").Image("ui/ribbon").Sized(470, 100).Anchored(Anchor.Top, 0, 34)
            .RectChild("Label").Stretched(left: 70, right: 70, bottom: 22).Text(title, 48, ColorType.Red);
        return sheet;
    }

    private static void Place(GameObject sheet, float width, bool isHigh)
    {
        var rect = sheet.Rect!.Stretch(0, isHigh ? 46 : MenuPage.TopMargin + 36, 0, isHigh ? 18 : MenuPage.BottomMargin + 6);
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        rect.SizeDelta = rect.SizeDelta with { X = width };
    }

    /// <summary>The mark on a tab whose page has not opened yet.</summary>
    public static void Lock(this GameObject tab)
        => tab.RectChild("Lock").Image("icons/icon-lock").Sized(44, 44).Anchored(Anchor.Center, 32, -24);
}
