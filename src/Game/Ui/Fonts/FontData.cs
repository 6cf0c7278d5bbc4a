using System.Collections.Immutable;
using System.Linq;
using Engine;

namespace Pellwright;

public sealed record MaterialData(string Name, TextMaterial Material);

/// <summary>A font, and the looks that its letters can have.</summary>
public sealed record FontData(FontAsset Font, ImmutableArray<MaterialData> Materials)
{
    public TextMaterial? GetMaterial(string? name) => Materials.FirstOrDefault(entry => entry.Name == name)?.Material;

    /// <summary>Null for the presets that have no outline.</summary>
    public TextMaterial? GetTextMeshMaterial(ColorType colorType) => GetMaterial(GetMaterialName(colorType));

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
}
