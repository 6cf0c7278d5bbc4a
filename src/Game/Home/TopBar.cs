using Engine;

namespace Nimbril;

/// <summary>Who the player is and what he has, above every page of the home screen.</summary>
internal static class TopBar
{
    private const float Left = 30;
    private const float Right = 706;

    /// <summary>Room for the icon that hangs over the left end of each counter.</summary>
    private const float Gap = 30;

    private const float StarsWidth = 132;

    public static GameObject Build(GameObject home)
    {
        var bar = home.RectChild("TopBar").Sized(720, 100).Anchored(Anchor.Top);
        var hasTickets = LevelUnlockFunctionScriptableObject.AdventureUnlocked;
        // Four in a row would be too small to read, so the tickets take the place of the stars.
        var width = hasTickets ? (Right - Left - 2 * Gap) / 3 : (Right - Left - 2 * Gap - StarsWidth) / 2;
        bar.LivesCounter(width).Anchored(Anchor.Left, Left);
        bar.CoinCounter(width).Anchored(Anchor.Left, Left + width + Gap);
        (hasTickets ? bar.TicketCounter(width) : AddStars(bar)).Anchored(Anchor.Left, Left + 2 * (width + Gap));
        return bar;
    }

    private static GameObject AddStars(GameObject bar)
    {
        var pill = bar.RectChild("Stars").Image("ui/pill").Sized(StarsWidth, 52);
        pill.RectChild("Icon").Image("icons/icon-star-full").Sized(68, 68).Anchored(Anchor.Left, -16, 2);
        pill.RectChild("Number").Stretched(52, 0, 16, 2).Text($"{GamePrefs.TotalStars}", 27, UIFactory.GetTextMeshMaterial(ColorType.Non));
        return pill;
    }
}
