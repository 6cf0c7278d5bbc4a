using Engine;
using Nimbril;

/// <summary>A button with a price, and the higher price of old struck out on a tag at its corner.</summary>
public sealed class SetButtonRefillItem : Component
{
    private GameObject _tag = null!;
    private GameObject _textOldCost = null!;

    public void Build()
    {
        _tag = gameObject.RectChild("OldPrice").Image("ui/price-tag").Sized(104, 54).Anchored(Anchor.TopRight, 34, 23).Turned(-10);
        _textOldCost = _tag.RectChild("Number").Stretched(10, 0, 10, 4).Text(TextID.Blank_Text, 36, PopupBuilding.Ink);
        _tag.RectChild("Stroke").Image(Color.Parse("#c9213f")).Sized(78, 4).Turned(18);
    }

    /// <param name="oldCost">0 or less shows none.</param>
    public void SetActiveButtonRefill(int cost, int oldCost, bool active)
    {
        gameObject.SetActive(active);
        gameObject.Popup().GetComponent<ISetCostIcon>()!
            .OnSetIcon(UIFactory.GetSpriteItemRewards(ItemType.Coin), cost, Configs.FORMAT_AMOUNT_COINS);
        _tag.SetActive(oldCost > 0);
        PanelHelper.SetText(_textOldCost, oldCost);
    }
}
