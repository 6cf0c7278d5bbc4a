using System;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static void AddListener(this Button? button, Action onClick)
    {
        if (button.Exists())
            button.Clicked += onClick;
    }

    /// <summary>To the game's own kind of button, else to a plain one.</summary>
    public static void AddButtonListener(this GameObject? go, Action? onClick)
    {
        if (!go.Exists() || onClick is null)
            return;
        if (go.GetComponent<Pellwright.ICommonButton>() is { } button)
            button.AddListener(onClick);
        else
            go.GetComponent<Button>().AddListener(onClick);
    }

    public static void AddPointerDown(this GameObject go, Action callback) => go.AddComponent<PointerDown>().AddListener(callback);

    /// <summary>Of the first text on the button.</summary>
    public static void SetText(this Button? button, string text)
    {
        if (button.OrNull()?.GetComponentInChildren<UiText>() is { } label)
            label.Text = text;
    }

    public static void SetOutlineColor(this UiText label, Color color)
        => label.TextMaterial = (label.TextMaterial ?? new TextMaterial()) with { Outline = color };
}
