using Engine;

namespace Pellwright;

public enum FontName
{
    Non = -1,
    Common,
    Title,
}

/// <summary>The fonts and their looks by name. Titles have a thicker outline.</summary>
public static class FontFactory
{
    private const float TitleOutlineWidth = 0.22f;

    private static readonly string[] _dailyRewardMaterials =
    [
        MaterialName.GreenOutLine, MaterialName.LightBlueOutLine, MaterialName.YellowOutLine, MaterialName.BlueOutLine,
        MaterialName.PinkOutLine, MaterialName.PurpleOutLine, MaterialName.RedOutLine,
    ];

    public static FontAsset? GetFont(FontName fontName) => fontName == FontName.Non ? null : new FontAsset(fontName == FontName.Title);

    /// <summary>None for the presets that have no outline.</summary>
    public static TextMaterial? GetTextMeshMaterial(FontName fontName, ColorType colorType)
        => GetTextMeshMaterial(fontName, GetMaterialName(colorType));

    public static TextMaterial? GetTextMeshMaterial(FontName fontName, string? materialName) => fontName switch
    {
        FontName.Common => GetMaterial(materialName),
        FontName.Title when GetMaterial(materialName) is { } material => material with { OutlineWidth = TitleOutlineWidth },
        _ => null,
    };

    /// <param name="day">From 1 to 7.</param>
    public static TextMaterial? GetTextMeshMaterialDailyReward(int day)
        => day >= 1 && day <= _dailyRewardMaterials.Length ? GetMaterial(_dailyRewardMaterials[day - 1]) : null;

    private static string? GetMaterialName(ColorType colorType) => colorType switch
    {
        ColorType.Blue => MaterialName.BlueOutLine,
        ColorType.Green or ColorType.Green2 => MaterialName.GreenOutLine,
        ColorType.Red or ColorType.HardLevel => MaterialName.RedOutLine,
        ColorType.Yellow => MaterialName.YellowOutLine,
        ColorType.Orange => MaterialName.OrangeOutLine,
        ColorType.Gray or ColorType.Gray2 => MaterialName.GrayOutLine,
        ColorType.Pink => MaterialName.PinkOutLine,
        ColorType.Purple => MaterialName.PurpleOutLine,
        ColorType.DarkOrange => MaterialName.DarkOrange,
        _ => null,
    };

    private static TextMaterial? GetMaterial(string? name) => name switch
    {
        MaterialName.BlueOutLine => Outlined(ColorType.Blue),
        MaterialName.GrayOutLine => Outlined(ColorType.Gray),
        MaterialName.GreenOutLine => Outlined(ColorType.Green),
        MaterialName.RedOutLine => Outlined(ColorType.Red),
        MaterialName.YellowOutLine => Outlined(ColorType.Yellow),
        MaterialName.PinkOutLine => Outlined(ColorType.Pink),
        MaterialName.PurpleOutLine => Outlined(ColorType.Purple),
        MaterialName.LightBlueOutLine => new TextMaterial { Outline = Color.Parse("#1a6bd0") },
        MaterialName.LightGreenOutLine => new TextMaterial { Outline = Color.Parse("#2ba446") },
        MaterialName.OrangeOutLine => new TextMaterial { Outline = Color.Parse("#9c3414") },
        MaterialName.Blue => Filled("#2a9df4"),
        MaterialName.Gray => Filled("#7f88b2"),
        MaterialName.Green => Filled("#2ba446"),
        MaterialName.Yellow => Filled("#ffd21f"),
        MaterialName.Orange => Filled("#ff8f2e"),
        MaterialName.DarkOrange => Filled("#dd5a1d"),
        _ => null,
    };

    private static TextMaterial Outlined(ColorType ground) => Nimbril.UIFactory.GetTextMeshMaterial(ground);

    private static TextMaterial Filled(string face) => new() { Face = Color.Parse(face) };
}
