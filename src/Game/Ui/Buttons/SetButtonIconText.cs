using System;
using Engine;

namespace Pellwright;

/// <summary>The label of a button and the icon in front of it, which may be missing.</summary>
public sealed class SetButtonIconText : Component, ISetButtonIconText
{
    public GameObject? TextButton { get; set; }

    public GameObject? IconButton { get; set; }

    public void SetIconAndTextButton(Sprite? icon, TextID text)
    {
        SetIconButton(icon);
        SetTextButton(text);
    }

    public void SetIconButton(Sprite? icon)
    {
        Helper.SetSprite(IconButton, icon);
        Helper.SetActive(IconButton, icon is not null);
    }

    public void SetTextButton(TextID text) => Helper.SetText(TextButton, text);

    public void SetTextButton(string text) => Helper.SetText(TextButton, text);

    public void SetTextColor(ColorType colorType) => Helper.SetTextMaterial(TextButton, PanelHelper.GetTextMeshMaterial(colorType));

    public void AddListener(Action onClick) => GetComponent<ICommonButton>()?.AddListener(onClick);
}
