using System.Collections.Generic;
using Engine;

public interface ISetCurrentRefillItem
{
    ISetCurrentRefillItem OnSetItem(Sprite? icon, int value);

    ISetCurrentRefillItem OnSetAddItem(Sprite? icon, ColorType textColor);

    ISetCurrentRefillItem OnSetTextColor(ColorType textColor);
}

/// <summary>Shows how many of an item the player has, and what a video would add.</summary>
public sealed class SetCurrentRefillItem : Component, ISetCurrentRefillItem
{
    public GameObject? TextCurrentValue { get; set; }

    public GameObject? TextAddValue { get; set; }

    /// <summary>All of them show the item.</summary>
    public List<GameObject> IconObjects { get; } = [];

    public ISetCurrentRefillItem OnSetItem(Sprite? icon, int value)
    {
        PanelHelper.SetText(TextCurrentValue, value);
        SetIcons(icon);
        return this;
    }

    public ISetCurrentRefillItem OnSetAddItem(Sprite? icon, ColorType textColor)
    {
        SetIcons(icon);
        PanelHelper.SetColor(TextAddValue, textColor);
        return this;
    }

    public ISetCurrentRefillItem OnSetTextColor(ColorType textColor)
    {
        PanelHelper.SetColor(TextCurrentValue, textColor);
        PanelHelper.SetColor(TextAddValue, textColor);
        return this;
    }

    private void SetIcons(Sprite? icon)
    {
        foreach (var iconObject in IconObjects)
            Pellwright.Helper.SetSprite(iconObject, icon);
    }
}
