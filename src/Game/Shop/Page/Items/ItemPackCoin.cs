/*
 * Dresses a card for coins with a picture, a word of praise and a band for bonus coins.
 * ItemPackCoin makes each badge when it is first needed and reuses it afterwards. Each badge is a
 * component on its own object with a static Create that builds the parts; its SetData writes the
 * text and then shows it.
 */
using Engine;
using Pellwright;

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

public interface IItemCoinLabel : ISetActive
{
    void SetData(TextID label);
}

public interface IItemExtraCoin : ISetActive
{
    void SetData(int extraCoins);
}

/// <summary>The picture and the badges of a pack of coins.</summary>
public sealed class ItemPackCoin : Component, IItemPackCoin, IBuyResult
{
    /// <summary>
    /// Null until a label is first asked for, so cards without one never get the object.
    /// </summary>
    private IItemCoinLabel? _label;
    private IItemExtraCoin? _extra;

    public Image ImageIcon { get; set; } = null!;

    public void SetData(int iconIndex, TextID label)
    {
        // 0 is a valid picture; only negative numbers leave the present one.
        if (iconIndex >= 0)
            ImageIcon.Sprite = SpriteFactory.GetSpriteIconIAP(iconIndex);
        // Blank hides a label that an earlier call made, and makes none if there was none.
        if (label == TextID.Blank_Text)
            _label?.SetActive(false);
        else
            (_label ??= ItemCoinLabel.Create(gameObject)).SetData(label);
        // Filling the card also shows it, in case it had been hidden.
        gameObject.SetActive(true);
    }

    /// <summary>
    /// The band is made at the first call; later calls only change its number and show it again.
    /// </summary>
    public void SetExtra(int extraCoins) => (_extra ??= ItemCoinExtra.Create(gameObject)).SetData(extraCoins);

    public void OnBuyResult(TypeIAP typeIAP, bool isSuccess)
    {
        // A successful purchase uses up the bonus. The band is only hidden, so another SetExtra
        // can bring it back; a failure leaves it.
        if (isSuccess)
            _extra?.SetActive(false);
    }
}

/// <summary>A word of praise across the top of a card.</summary>
public sealed class ItemCoinLabel : SetActivableObject, IItemCoinLabel
{
    private GameObject _textLabel = null!;

    public static ItemCoinLabel Create(GameObject card)
    {
        var text = card.Tag("Label", Anchor.Top, 0, 10);
        // Tag returns the text, but the component goes on its parent, so that SetActive hides the
        // whole badge and not just the word.
        var badge = text.GetParent().AddComponent<ItemCoinLabel>();
        badge._textLabel = text;
        return badge;
    }

    public void SetData(TextID label)
    {
        PanelHelper.SetText(_textLabel, label);
        SetActive(true);
    }
}

/// <summary>The coins that come on top of a pack, across its picture.</summary>
public sealed class ItemCoinExtra : SetActivableObject, IItemExtraCoin
{
    private GameObject _textAmountBonus = null!;

    public static ItemCoinExtra Create(GameObject card)
    {
        var band = card.Band("Extra", Anchor.Center, 0, 26);
        band.RectChild("Bonus").Stretched(14, 2, 84, 4).Text(TextID.text_Bonus, 19, ColorType.Red);
        var badge = band.AddComponent<ItemCoinExtra>();
        // Beside the fixed word, which leaves this space free; only the amount is kept, because
        // SetData changes nothing else.
        badge._textAmountBonus = band.RectChild("Amount").Stretched(94, 2, 14, 4).Number(19, ColorType.Red);
        return badge;
    }

    public void SetData(int extraCoins)
    {
        PanelHelper.SetText(_textAmountBonus, PanelHelper.FormatNumberReward(extraCoins));
        SetActive(true);
    }
}
