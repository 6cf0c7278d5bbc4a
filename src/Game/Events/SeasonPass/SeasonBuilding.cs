using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>What the popups of the season share. Their drawings come from its bundle.</summary>
internal static class SeasonBuilding
{
    public static GameObject SeasonImage(this GameObject place, string name) => place.BundleImage<LoadTextureSeason>(name);

    /// <summary>The season's picture at the top of a sheet, with two things that float in front of it.</summary>
    public static GameObject SeasonBanner(this GameObject panel, float width, float top)
    {
        var height = width / 3;
        var banner = panel.RectChild("Banner").SeasonImage("banner").Sized(width, height).Anchored(Anchor.Top, 0, -top);
        AddFloating("float-left", -0.36f, 2.3f);
        AddFloating("float-right", 0.36f, 3.1f);
        return banner;

        void AddFloating(string name, float x, float seconds)
            => banner.RectChild("Floating").SeasonImage(name).Sized(0.62f * height, 0.62f * height)
                .Anchored(Anchor.Center, x * width, -0.06f * height)
                .With<Swaying>(part => (part.Reach, part.Seconds) = (new Vector2(0, 5), seconds));
    }

    public static void PopIn(this GameObject part)
    {
        part.Scaled(0).SetActive(true);
        part.ScaleTo(1, 0.2f, EaseType.BackOut);
    }
}
