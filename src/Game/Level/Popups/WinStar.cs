using Engine;

/// <summary>A star that stamps itself into its empty place.</summary>
internal static class WinStar
{
    public const string Empty = nameof(Empty);
    public const string Stamp = nameof(Stamp);

    private static readonly Clip[] _clips =
    [
        new Clip(Empty) { { "Full", ClipProperty.Active, "0:0" }, { "Flash", ClipProperty.Active, "0:0" } },
        new Clip(Stamp)
        {
            { "Full", ClipProperty.Active, "0:1" },
            { "Full", ClipProperty.Alpha, "0:0 0.06:1" },
            { "Full", ClipProperty.Scale, "0:1.7 0.12:0.9 0.2:1.08 0.3:1" },
            { "Full", ClipProperty.Angle, "0:-25 0.14:4 0.28:0" },
            { "Flash", ClipProperty.Active, "0:1" },
            { "Flash", ClipProperty.Alpha, "0:0 0.1:0 0.12:0.9 0.4:0" },
            { "Flash", ClipProperty.Scale, "0:0.6 0.1:0.6 0.4:1.7" },
        },
    ];

    /// <param name="x">Of its middle, from the middle of the panel's upper edge.</param>
    /// <param name="y">The same.</param>
    public static Animator Add(GameObject panel, float size, float x, float y)
    {
        var star = panel.RectChild("Star").Sized(size, size).Anchored(Anchor.Top, x, y + size / 2);
        star.RectChild("Place").Image("icons/icon-star-empty").Stretched();
        star.RectChild("Flash").Image("effects/glow").Stretched();
        star.RectChild("Full").Image("icons/icon-star-full").Stretched();
        var animator = star.AddComponent<Animator>();
        animator.Clips.AddRange(_clips);
        return animator;
    }
}
