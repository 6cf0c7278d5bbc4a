using System;
using Engine;

namespace Nimbril;

/// <content>Buttons and letters by the colour presets.</content>
public sealed partial class UIFactory
{
    private static readonly TextMaterial _onBlue = Outlined("#143a86");
    private static readonly TextMaterial _onGreen = Outlined("#0f5a38");
    private static readonly TextMaterial _onRed = Outlined("#7d1236");
    private static readonly TextMaterial _onYellow = Outlined("#8a4a08");
    private static readonly TextMaterial _onGray = Outlined("#3d4475");
    private static readonly TextMaterial _onPurple = Outlined("#421a7a");
    private static readonly TextMaterial _onPink = Outlined("#7a1f56");
    private static readonly TextMaterial _onPanel = Outlined("#3a2a5c");

    private static readonly PerGame<Material> _disabled = new(static () => new Material(Shaders.SpriteGrayscale));

    private static readonly PerGame<Material> _twinsCar = new(static () => new Material
    {
        Texture = new Texture(1, 6, Array.ConvertAll([0.2f, 1, 1, 1, 1, 0.2f], static alpha => Color.White.WithAlpha(alpha).Packed)),
    });

    /// <summary>For the line between two linked cars: solid in the middle, soft at its edges.</summary>
    public static Material twinsCarMaterial => _twinsCar.Value;

    /// <summary>Makes what can't be used grey.</summary>
    public static Material DisabledMaterial => _disabled.Value;

    public static Sprite? IconShop => Resources.Load<Sprite>("icons/icon-shop");

    /// <summary>Who speaks for a goal.</summary>
    public static Sprite? GetCharacter(TargetType targetType, string mood = "happy")
        => Resources.Load<Sprite>($"people/{GetCharacterName(targetType)}-{mood}");

    /// <summary>As his drawings are called: the one whose work the goal is.</summary>
    public static string GetCharacterName(TargetType targetType)
        => EntityHelper.GetKind(targetType)?.Character ?? KindAttribute.DefaultCharacter;

    /// <summary>White letters with an outline that fits a ground of that colour.</summary>
    public static TextMaterial GetTextMeshMaterial(ColorType colorType) => colorType switch
    {
        ColorType.Blue => _onBlue,
        ColorType.Green or ColorType.LightGreen or ColorType.Green2 => _onGreen,
        ColorType.Red => _onRed,
        ColorType.Yellow or ColorType.Orange or ColorType.DarkOrange => _onYellow,
        ColorType.Gray or ColorType.Gray2 => _onGray,
        ColorType.Purple or ColorType.HardLevel => _onPurple,
        ColorType.Pink => _onPink,
        _ => _onPanel,
    };

    /// <summary>For letters and outlines that stand by themselves.</summary>
    public static Color GetTextColor(ColorType colorType) => colorType switch
    {
        ColorType.Non or ColorType.Green2 or ColorType.Message or ColorType.DarkOrange => Color.White,
        _ => GetTextMeshMaterial(colorType).Outline,
    };

    public static Sprite? GetRectButton(ColorType colorType) => Resources.Load<Sprite>("ui/" + colorType switch
    {
        ColorType.Green or ColorType.LightGreen or ColorType.Green2 => "button-green",
        ColorType.Red or ColorType.Pink => "button-red",
        ColorType.Yellow or ColorType.Orange or ColorType.DarkOrange => "button-yellow",
        ColorType.Gray or ColorType.Gray2 => "button-disabled",
        _ => "button-blue",
    });

    /// <summary>Small ones are of the same make.</summary>
    public static Sprite? GetCircleButton(ColorType colorType) => GetRectButton(colorType);

    public static Sprite? GetItemLevelSprite(ColorType colorType) => Resources.Load<Sprite>(colorType switch
    {
        ColorType.Gray => "map/level-button-locked",
        ColorType.Gray2 => "map/level-button-locked-hard",
        ColorType.Red => "map/level-button-hard",
        _ => "map/level-button-open",
    });

    public static Sprite? GetStarSprite(ColorType colorType)
        => Resources.Load<Sprite>(colorType is ColorType.Gray or ColorType.Gray2 ? "icons/icon-star-empty" : "icons/icon-star-full");

    private static TextMaterial Outlined(string color) => new() { Outline = Color.Parse(color) };

    /// <summary>The sheet of a level's popup.</summary>
    public static Sprite? GetBoardPopup(bool isHard) => Resources.Load<Sprite>(isHard ? "ui/panel-hard" : "ui/panel");

    public static Sprite? GetBoardPopupTitle(bool isHard) => Resources.Load<Sprite>(isHard ? "ui/ribbon-purple" : "ui/ribbon");

    /// <summary>A hollow in the sheet.</summary>
    public static Sprite? GetBoardTarget(bool isHard) => Resources.Load<Sprite>(isHard ? "ui/panel-inset-hard" : "ui/panel-inset");
}
