using System;
using Engine;
using Nimbril;

namespace Pellwright;

// Changing what an object shows, whatever component does it. An object that has none, or is missing, stays as it is.
public static partial class Helper
{
    public static void SetSprite(GameObject? gameObject, Sprite? sprite)
    {
        if (sprite is null || !gameObject.Exists())
            return;
        if (gameObject.GetComponent<ISetSprite>() is { } setter)
            setter.Sprite = sprite;
        else if ((gameObject.GetComponent<Image>() ?? (IHasSprite?)gameObject.GetComponent<SpriteRenderer>()) is { } shown)
            shown.Sprite = sprite;
    }

    public static void SetColor(GameObject? gameObject, ColorType colorType) => GetComponent<ISetColor>(gameObject)?.SetColor(colorType);

    public static void SetButtonInteract(GameObject? gameObject, bool interactable)
    {
        if (GetComponent<IInteractable>(gameObject) is { } button)
            button.Interactable = interactable;
    }

    public static void SetActive(GameObject? gameObject, bool isActive) => gameObject.OrNull()?.SetActive(isActive);

    public static void SetText(GameObject? gameObject, TextID textID, params object[] values)
    {
        if (GetComponent<ISetText>(gameObject) is { } setter)
            setter.SetTextFormat(textID, values);
        else
            SetText(gameObject, TextManager.GetText(textID, values));
    }

    public static void SetTextFormat(GameObject? gameObject, string format, TextID textID, params object[] values)
    {
        if (GetComponent<ISetText>(gameObject) is { } setter)
            setter.SetTextFormat(format, textID, values);
        else
            SetText(gameObject, string.Format(format, TextManager.GetText(textID, values)));
    }

    public static void SetText(GameObject? gameObject, object? value)
    {
        if (GetComponent<ISetText>(gameObject) is { } setter)
            setter.SetText(value);
        else if (GetComponent<ITextComponent>(gameObject) is { } text)
            text.SetText(value);
        else if (value is not null && GetComponent<UiText>(gameObject) is { } shown)
            shown.Text = FormattableString.Invariant($"{value}");
    }

    public static void SetText(GameObject? gameObject, string? value) => SetText(gameObject, (object?)value);

    public static void SetText(GameObject? gameObject, string format, params object[] values)
        => SetText(gameObject, string.Format(format, values));

    public static void SetTextMaterial(GameObject? gameObject, TextMaterial? material)
    {
        if (GetComponent<ITextMaterial>(gameObject) is { } setter)
            setter.SetMaterial(material);
        else if (GetComponent<UiText>(gameObject) is { } shown)
            shown.TextMaterial = material;
    }

    public static bool IsPrefab(GameObject? gameObject) => Nimbril.ExtensionMethods.IsPrefab(gameObject);
}
