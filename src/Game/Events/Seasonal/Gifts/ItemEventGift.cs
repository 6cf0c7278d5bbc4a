/*
 * Draws one slot of the shop and reports a click on it by its position. Build must come first,
 * since it makes the parts that SetData fills. SetData may be called again whenever the gifts
 * change, and the slot itself neither checks nor takes the price.
 */
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>A gift of an event's shop, over a button with its price.</summary>
public sealed class ItemEventGift : Component
{
    private ItemReward _itemReward = null!;
    private GameObject _button = null!;
    private Callback<int> _onSelect = null!;
    private int _index;
    private bool _isRedeemed;

    public void Build(int index, Callback<int> onSelect)
    {
        (_index, _onSelect) = (index, onSelect);
        gameObject.Image("ui/panel-inset").Sized(174, 240);
        _itemReward = gameObject.RectChild("Item").RewardItem(136);
        _itemReward.gameObject.Anchored(Anchor.Top, 0, -14);
        // Positions count from 0 but button names from 1, so slot 0 has GiftButton1.
        _button = gameObject.Button($"GiftButton{index + 1}", ColorType.Green, TextID.Blank_Text, SelectItem, 30).Sized(158, 72)
            .Anchored(Anchor.Bottom, 0, 10);
    }

    public void SetData(ItemData gift, bool isRedeemed)
    {
        _isRedeemed = isRedeemed;
        _itemReward.SetData(gift);
        var face = _button.GetComponent<ISetButtonIconText>()!;
        face.SetTextButton(
            isRedeemed ? TextManager.GetText(TextID.Text_redeemed) : $"{Configs.GetPumpkinPrice(gift.itemType, gift.number)}");
        face.SetIconButton(isRedeemed ? null : UIFactory.GetSpriteItemRewards(ItemType.EventItem, 0));
        _button.GetComponent<IButtonProperties>()!.SetColor(isRedeemed ? ColorType.Gray : ColorType.Green);
    }

    /// <summary>
    /// A redeemed gift stays on view, and its click ends here, so it can't be paid for twice.
    /// </summary>
    public void SelectItem()
    {
        if (!_isRedeemed)
            _onSelect(_index);
    }
}
