using Engine;

namespace Nimbril;

public interface IItemPackCoin
{
    /// <param name="iconIndex">Below 0 keeps the picture.</param>
    /// <param name="label">Blank for none.</param>
    void SetData(int iconIndex, TextID label);

    void SetExtra(int extraCoins);
}

public interface IBuyResult
{
    void OnBuyResult(TypeIAP typeIAP, bool isSuccess);
}

/// <summary>The picture and the badges of a pack of coins.</summary>
public sealed class ItemPackCoin : Component, IItemPackCoin, IBuyResult
{
    private GameObject? _label;
    private GameObject? _extra;

    public Image ImageIcon { get; set; } = null!;

    public void SetData(int iconIndex, TextID label)
    {
        if (iconIndex >= 0)
            ImageIcon.Sprite = ShopBuilding.GetSpriteIconIAP(iconIndex);
        if (label != TextID.Blank_Text)
            PanelHelper.SetText(_label ??= gameObject.Tag("Label", Anchor.Top, 0, 10), label);
        _label?.transform.Parent!.gameObject.SetActive(label != TextID.Blank_Text);
        gameObject.SetActive(true);
    }

    public void SetExtra(int extraCoins)
    {
        _extra ??= gameObject.Tag("Extra", Anchor.Center, 0, 26);
        PanelHelper.SetText(_extra, $"{TextManager.GetText(TextID.text_Bonus)} {PanelHelper.FormatNumberReward(extraCoins)}");
        _extra.transform.Parent!.gameObject.SetActive(true);
    }

    public void OnBuyResult(TypeIAP typeIAP, bool isSuccess)
    {
        if (isSuccess)
            _extra?.transform.Parent!.gameObject.SetActive(false);
    }
}
