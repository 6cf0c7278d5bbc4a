using Engine;

namespace Nimbril;

/// <summary>Who the player is and what he has, above every page of the home screen.</summary>
internal static class TopBar
{
    private const float Left = 126;
    private const float Right = 706;

    /// <summary>Room for the icon that hangs over the left end of each counter.</summary>
    private const float Gap = 28;

    private const float StarsWidth = 136;

    public static void Build(GameObject home)
    {
        var bar = home.RectChild("TopBar").Sized(720, 100).Placed(
            static bar => bar.Anchored(Anchor.Top), static bar => bar.Anchored(Anchor.TopLeft, 6, -8))
            .With<TopBarFade>();
        bar.RectChild("Avatar").Sized(92, 92).Anchored(Anchor.Left, 10, -2).MyAvatar()
            .With<TouchArea>().Pressable(static () => PanelHelper.OpenUserProfile(null));
        // This begins the next challenge if one is due.
        _ = RushManager.instance;
        var hasTickets = GamePrefs.AdventureUnlocked;
        var width = hasTickets ? (Right - Left - 2 * Gap) / 3 : (Right - Left - 2 * Gap - StarsWidth) / 2;
        var third = Left + 2 * (width + Gap);
        bar.LivesCounter(width).Anchored(Anchor.Left, Left);
        bar.CoinCounter(width).Anchored(Anchor.Left, Left + width + Gap);
        if (hasTickets)
        {
            bar.TicketCounter(width).Anchored(Anchor.Left, third);
            // Four in a row would be too small to read in an upright window, so the stars move onto the avatar.
            AddStars(bar).With<CanvasGroup>(static group => group.BlocksRaycasts = false).Placed(
                static stars => stars.Scaled(0.64f).Anchored(Anchor.BottomLeft, -8, -20),
                static stars => stars.Scaled(1).Anchored(Anchor.Left, Right + Gap));
        }
        else
        {
            AddStars(bar).Anchored(Anchor.Left, third);
        }
    }

    private static GameObject AddStars(GameObject parent)
    {
        var pill = parent.RectChild("Stars").Image("ui/pill").Sized(StarsWidth, 52);
        pill.RectChild("Icon").Image("icons/icon-star-full").Sized(68, 68).Anchored(Anchor.Left, -16, 2);
        pill.RectChild("Number").Stretched(52, 0, 16, 2).Text($"{GamePrefs.TotalStars}", 27, UIFactory.GetTextMeshMaterial(ColorType.Non));
        return pill;
    }
}
