/*
 * Gives the interface one place to ask for formatted numbers, sprites, materials, texts and
 * sounds. Nearly everything is passed straight on to Helper, UIFactory, SoundFactory or
 * SoundManager, and nothing is kept here. Only GetShape makes a choice of its own, between the
 * sprite getters below it.
 */
using System.Globalization;
using Engine;
using Nimbril;
using Pellwright;
using Helper = Pellwright.Helper;

/// <content>Formats, and the looks and sounds that the parts of the interface ask for.</content>
public static partial class PanelHelper
{
    public static AudioClip? ClickButton => SoundFactory.ClickButton;

    public static Material DisabledMaterial => UIFactory.DisabledMaterial;

    /// <summary>
    /// No culture is named, so the current one decides on separators, unlike in ToPrice.
    /// </summary>
    public static string FormatNumberCoin(int numberCoin) => string.Format(Configs.FORMAT_AMOUNT_COINS, numberCoin);

    public static string FormatNumberReward(int numberReward) => string.Format(Configs.FORMAT_AMOUNT_REWARD, numberReward);

    /// <summary>
    /// The invariant culture keeps the decimal sign a point on every device, where a German one
    /// would write 1,5 for 1.5.
    /// </summary>
    public static string ToPrice(float price) => string.Format(CultureInfo.InvariantCulture, Configs.FORMAT_PRICE, price);

    public static string ToDiscount(int discount, string format) => string.Format(format, discount);

    public static void SetText(GameObject? textObject, TextID textID, params object[] values) => Helper.SetText(textObject, textID, values);

    /// <summary>So that a 0 isn't taken for the id of a text.</summary>
    public static void SetText(GameObject? textObject, int value) => Helper.SetText(textObject, (object)value);

    public static void SetText(GameObject? textObject, object? value) => Helper.SetText(textObject, value);

    public static void SetText(GameObject? textObject, string format, params object[] values) => Helper.SetText(textObject, format, values);

    /// <summary>
    /// A call with a lone string binds here and not to the overload with a format, as C# prefers a
    /// method that needs no params array.
    /// </summary>
    public static void SetText(GameObject? textObject, string? text) => Helper.SetText(textObject, text);

    public static void SetColor(GameObject? item, ColorType colorType) => Helper.SetColor(item, colorType);

    /// <summary>
    /// A shape not listed gives null instead of an exception, and a listed one may give null too,
    /// so callers must be ready for no sprite.
    /// </summary>
    public static Sprite? GetShape(SpriteShape shape, ColorType colorType) => shape switch
    {
        SpriteShape.Rect => GetRectButton(colorType),
        SpriteShape.Circle => GetCircleButton(colorType),
        SpriteShape.Level => GetLevelButton(colorType),
        SpriteShape.Star => GetStarSprite(colorType),
        _ => null,
    };

    public static Sprite? GetRectButton(ColorType colorType) => UIFactory.GetRectButton(colorType);

    public static Sprite? GetCircleButton(ColorType colorType) => UIFactory.GetCircleButton(colorType);

    public static Sprite? GetLevelButton(ColorType colorType) => UIFactory.GetItemLevelSprite(colorType);

    public static Sprite? GetStarSprite(ColorType colorType) => UIFactory.GetStarSprite(colorType);

    public static TextMaterial? GetTextMeshMaterial(ColorType colorType) => UIFactory.GetTextMeshMaterial(colorType);

    public static void PlaySound(AudioClip? clip) => SoundManager.PlaySound(clip);
}
