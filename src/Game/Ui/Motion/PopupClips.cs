using Engine;

namespace Pellwright;

/// <summary>How popups come and go.</summary>
public static class PopupClips
{
    public const string Show = "ShowPopup";
    public const string Hide = "HidePopup";

    public const string Bounce = nameof(Bounce);

    /// <summary>What moves; the shade behind it only fades.</summary>
    public const string Body = "Body";
    public const string Shade = "Shade";

    /// <summary>A part draws attention to itself.</summary>
    public static readonly Clip Jolt = new(Bounce) { { "", ClipProperty.Scale, "0:1 0.08:1.16 0.18:0.96 0.26:1" } };

    /// <summary>Drops in and springs; leaves upwards.</summary>
    public static readonly Clip[] Drop =
    [
        new Clip(Show)
        {
            { Shade, ClipProperty.Alpha, "0:0 0.2:1" },
            { Body, ClipProperty.Alpha, "0:0 0.08:1" },
            { Body, ClipProperty.Y, "0:150 0.15:-14 0.23:4 0.3:0" },
            { Body, ClipProperty.ScaleX, "0:0.86 0.13:0.97 0.2:1.025 0.3:1" },
            { Body, ClipProperty.ScaleY, "0:0.86 0.13:1.05 0.2:0.975 0.3:1" },
        },
        new Clip(Hide)
        {
            { Shade, ClipProperty.Alpha, "0:1 0.16:0" },
            { Body, ClipProperty.Alpha, "0:1 0.06:1 0.16:0" },
            { Body, ClipProperty.Y, "0:0 0.05:-10 0.16:90" },
            { Body, ClipProperty.Scale, "0:1 0.05:1.02 0.16:0.88" },
        },
    ];

    /// <summary>Slides in from above, without a shade: for bars at the upper edge.</summary>
    public static readonly Clip[] Slide =
    [
        new Clip(Show) { { Body, ClipProperty.Y, "0:170 0.14:-10 0.24:0" } },
        new Clip(Hide) { { Body, ClipProperty.Y, "0:0 0.14:170" } },
    ];

    /// <summary>Pops up where it is: for banners and tips.</summary>
    public static readonly Clip[] Pop =
    [
        new Clip(Show)
        {
            { Shade, ClipProperty.Alpha, "0:0 0.15:1" },
            { Body, ClipProperty.Alpha, "0:0 0.06:1" },
            { Body, ClipProperty.Scale, "0:0.4 0.14:1.08 0.21:0.98 0.27:1" },
        },
        new Clip(Hide)
        {
            { Shade, ClipProperty.Alpha, "0:1 0.15:0" },
            { Body, ClipProperty.Alpha, "0:1 0.06:1 0.15:0" },
            { Body, ClipProperty.Scale, "0:1 0.05:1.05 0.15:0.6" },
        },
    ];
}
