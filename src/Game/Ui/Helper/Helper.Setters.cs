using System;
using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

// Changing what an object shows, whatever component does it. An object that has none, or is missing, stays as it is.
public static partial class Helper
{
    private const float FadeDuration = 0.25f;

    public static void SetSprite(GameObject? gameObject, Sprite? sprite)
    {
        if (sprite is null || !gameObject.Exists())
            return;
        if (gameObject.GetComponent<ISetSprite>() is { } setter)
            setter.Sprite = sprite;
        else if ((gameObject.GetComponent<Image>() ?? (IHasSprite?)gameObject.GetComponent<SpriteRenderer>()) is { } shown)
            shown.Sprite = sprite;
    }

    /// <summary>Through the object's setter only; tells whether it was set.</summary>
    public static void SetSprite(GameObject? gameObject, Sprite? sprite, Action<bool>? success)
    {
        var setter = sprite is null ? null : GetComponent<ISetSprite>(gameObject);
        setter?.Sprite = sprite;
        success?.Invoke(setter is not null);
    }

    public static void SetMaterial(GameObject? gameObject, Material? material)
    {
        if (GetComponent<Image>(gameObject) is { } image)
            image.Material = material;
    }

    public static void SetColor(GameObject? gameObject, ColorType colorType) => GetComponent<ISetColor>(gameObject)?.SetColor(colorType);

    public static void SetColor(GameObject? gameObject, Color color) => GetComponent<ISetColor>(gameObject)?.SetColor(color);

    public static void SetButtonInteract(GameObject? gameObject, bool interactable)
    {
        if (GetComponent<IInteractable>(gameObject) is { } button)
            button.Interactable = interactable;
    }

    public static void SetActive(GameObject? gameObject, bool isActive) => gameObject.OrNull()?.SetActive(isActive);

    public static void SetActive(IGameObject? item, bool isActive) => SetActive(item.OrNull()?.gameObject, isActive);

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

    public static void SetIconText(GameObject? gameObject, Sprite? icon, string format, params object[] values)
        => GetComponent<ISetIconText>(gameObject)?.SetIconText(icon, format, values);

    /// <summary>Calls back exactly once: at once when there is nothing to fade.</summary>
    public static void FadeIn(GameObject? gameObject, float duration = FadeDuration, Action? callback = null)
    {
        if (GetComponent<IFade>(gameObject) is { } fade)
            fade.OnFadeIn(duration, callback);
        else
            callback?.Invoke();
    }

    /// <summary>Calls back exactly once: at once when there is nothing to fade.</summary>
    public static void FadeOut(GameObject? gameObject, float duration = FadeDuration, Action? callback = null)
    {
        if (GetComponent<IFade>(gameObject) is { } fade)
            fade.OnFadeOut(duration, callback);
        else
            callback?.Invoke();
    }

    public static Vector2 GetSpriteSize(Sprite sprite) => sprite.Size;

    public static bool IsPrefab(GameObject? gameObject) => Nimbril.ExtensionMethods.IsPrefab(gameObject);
}
