using Engine;

namespace Nimbril;

/// <summary>What the player has, above every page of the home screen.</summary>
internal static class TopBar
{
    public static GameObject Build(GameObject home)
    {
        var bar = home.RectChild("TopBar").Sized(720, 100).Anchored(Anchor.Top);
        bar.LivesCounter().Anchored(Anchor.Center, -220);
        bar.CoinCounter();
        AddCounter(bar, "Stars", "icons/icon-star-full", 220)
            .GetComponentInChildren<UiText>(includeInactive: true)!.Text = $"{GamePrefs.TotalStars}";
        return bar;
    }

    private static GameObject AddCounter(GameObject bar, string name, string icon, float x)
    {
        var pill = bar.RectChild(name).Image("ui/pill").Sized(170, 48).Anchored(Anchor.Center, x, 0);
        pill.RectChild("Icon").Image(icon).Sized(62, 62).Anchored(Anchor.Left, -22, 0);
        pill.RectChild("Number").Stretched(44, 4, 16, 4).Text("", 26, UIFactory.GetTextMeshMaterial(ColorType.Non));
        return pill;
    }
}
