using Engine;
using Nimbril;

public interface ISetCostIcon
{
    /// <param name="value">0 shows nothing.</param>
    /// <param name="format">{0} is the value.</param>
    void OnSetIcon(Sprite? icon, int value, string format);

    void SetTextColor(ColorType colorType);
}

/// <summary>What something costs, on the popup that asks for it.</summary>
public sealed class SetCostIcon : Component, ISetCostIcon
{
    public GameObject? Icon { get; set; }

    public GameObject? Text { get; set; }

    public void OnSetIcon(Sprite? icon, int value, string format)
    {
        Pellwright.Helper.SetSprite(Icon, icon);
        PanelHelper.SetText(Text, format, value);
        Pellwright.Helper.SetActive(Icon, value != 0);
        Pellwright.Helper.SetActive(Text, value != 0);
    }

    public void SetTextColor(ColorType colorType) => Pellwright.Helper.SetTextMaterial(Text, UIFactory.GetTextMeshMaterial(colorType));
}
