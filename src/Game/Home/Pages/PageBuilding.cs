using Engine;

namespace Nimbril;

/// <summary>The parts that pages of the home screen are made of.</summary>
public static class PageBuilding
{
    /// <summary>A sheet with a ribbon between the top bar and the tabs. The map behind it can't be touched.</summary>
    public static GameObject Sheet(this GameObject page, TextID title)
    {
        page.RectChild("Blocker").With<TouchArea>().With<WindowCover>();
        var sheet = page.RectChild("Sheet").Image("ui/panel").Stretched(30, MenuPage.TopMargin + 36, 30, MenuPage.BottomMargin + 6);
        sheet.RectChild("Title").Image("ui/ribbon").Sized(470, 100).Anchored(Anchor.Top, 0, 34)
            .RectChild("Label").Stretched(left: 70, right: 70, bottom: 22).Text(title, 48, ColorType.Red);
        return sheet;
    }

    /// <summary>The mark on a tab whose page has not opened yet.</summary>
    public static void Lock(this GameObject tab)
        => tab.RectChild("Lock").Image("icons/icon-lock").Sized(44, 44).Anchored(Anchor.Center, 32, -24);
}
