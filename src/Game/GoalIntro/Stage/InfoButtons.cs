using Engine;

namespace Nimbril;

/// <summary>The small buttons that ask for a demonstration.</summary>
internal static class InfoButtons
{
    /// <summary>On a corner of what it explains. It takes touches well beyond its picture.</summary>
    public static void AddInfoButton(this GameObject parent, string name, Anchor corner, float x, float y, System.Action onClick)
    {
        var button = parent.RectChild(name).Image(Color.Clear).Sized(60, 60).Anchored(corner, x, y);
        button.RectChild("Picture").Image("ui/badge-info").Sized(44, 44);
        button.Pressable(onClick);
    }
}
