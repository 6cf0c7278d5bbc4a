/*
 * Names the tints that effects give their particles, and lists the car colours. The order of Cars
 * matters: EffectFactory reads it by the number of an EntityColor and keeps other tables in the
 * same order, so moving a colour there means moving it in those too.
 */
using Engine;

namespace Nimbril;

/// <summary>The colours of effects; their drawings are white.</summary>
internal static class EffectPaints
{
    public static readonly Color Smoke = Color.Parse("#eeeafc");
    public static readonly Color Dust = Color.Parse("#e3cba8");
    public static readonly Color Soot = Color.Parse("#7f88b2");
    public static readonly Color Stone = Color.Parse("#f0cf9a");
    public static readonly Color Wood = Color.Parse("#b97742");
    public static readonly Color Water = Color.Parse("#7fdcff");
    public static readonly Color Ice = Color.Parse("#d8f4ff");
    public static readonly Color Gold = Color.Parse("#ffcf2b");
    public static readonly Color Orange = Color.Parse("#ff8f2e");
    public static readonly Color Pink = Color.Parse("#ff6fae");
    public static readonly Color Teal = Color.Parse("#27c9b8");

    public static readonly Color Red = Color.Parse("#f4473f");
    public static readonly Color Green = Color.Parse("#63d23c");
    public static readonly Color Blue = Color.Parse("#2a9df4");
    public static readonly Color Yellow = Color.Parse("#ffd21f");
    /// <summary>
    /// Used by purple cars and by the first teleporter colour in EffectFactory, so a change shows
    /// in both.
    /// </summary>
    public static readonly Color Purple = Color.Parse("#a653ea");

    /// <summary>Of the cars.</summary>
    public static Color[] Cars => [Red, Green, Blue, Yellow, Purple];
}
