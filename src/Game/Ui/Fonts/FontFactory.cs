using System.Linq;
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

    private static readonly FontData _common = new(new FontAsset(),
    [
        new(MaterialName.BlueOutLine, Outlined(ColorType.Blue)),
        new(MaterialName.GrayOutLine, Outlined(ColorType.Gray)),
        new(MaterialName.GreenOutLine, Outlined(ColorType.Green)),
        new(MaterialName.RedOutLine, Outlined(ColorType.Red)),
        new(MaterialName.YellowOutLine, Outlined(ColorType.Yellow)),
        new(MaterialName.PinkOutLine, Outlined(ColorType.Pink)),
        new(MaterialName.PurpleOutLine, Outlined(ColorType.Purple)),
        new(MaterialName.LightBlueOutLine, new TextMaterial { Outline = Color.Parse("#1a6bd0") }),
        new(MaterialName.LightGreenOutLine, new TextMaterial { Outline = Color.Parse("#2ba446") }),
        new(MaterialName.OrangeOutLine, new TextMaterial { Outline = Color.Parse("#9c3414") }),
        new(MaterialName.Blue, Filled("#2a9df4")),
        new(MaterialName.Gray, Filled("#7f88b2")),
        new(MaterialName.Green, Filled("#2ba446")),
        new(MaterialName.Yellow, Filled("#ffd21f")),
        new(MaterialName.Orange, Filled("#ff8f2e")),
        new(MaterialName.DarkOrange, Filled("#dd5a1d")),
    ]);

    private static readonly FontData _title = new(new FontAsset(IsBold: true),
        [.. _common.Materials.Select(static entry => entry with { Material = entry.Material with { OutlineWidth = TitleOutlineWidth } })]);

    /// <inheritdoc cref="FontData.GetTextMeshMaterial"/>
    public static TextMaterial? GetTextMeshMaterial(FontName fontName, ColorType colorType)
        => Find(fontName)?.GetTextMeshMaterial(colorType);

    public static TextMaterial? GetTextMeshMaterial(FontName fontName, string? materialName) => Find(fontName)?.GetMaterial(materialName);

    /// <param name="day">From 1 to 7.</param>
    public static TextMaterial? GetTextMeshMaterialDailyReward(int day)
        => day >= 1 && day <= _dailyRewardMaterials.Length ? _common.GetMaterial(_dailyRewardMaterials[day - 1]) : null;

    private static FontData? Find(FontName fontName) => fontName switch
    {
        FontName.Common => _common,
        FontName.Title => _title,
        _ => null,
    };

    private static TextMaterial Outlined(ColorType ground) => Nimbril.UIFactory.GetTextMeshMaterial(ground);

    private static TextMaterial Filled(string face) => new() { Face = Color.Parse(face) };
}
