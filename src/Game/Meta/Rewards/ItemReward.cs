using Engine;
using Nimbril;
using Pellwright;
using Helper = Pellwright.Helper;

public interface IItemReward
{
    void SetData(ItemData itemData);

    void SetData(ItemType itemType, int amount);

    void SetIcon(Sprite? icon);

    /// <summary>Shows this many times as much.</summary>
    void MultipleReward(int rate);
}

/// <summary>The icon and the amount of one item, wherever the game shows one.</summary>
public sealed class ItemReward : SetActivableObject, IItemReward
{
    public Image Icon { get; set; } = null!;

    public GameObject? TextAmount { get; set; }

    /// <summary>Written over the icon.</summary>
    public GameObject? TextCenterIcon { get; set; }

    public ItemData Data { get; private set; }

    public void SetData(ItemType itemType, int amount) => SetData(new ItemData(itemType, amount));

    public void SetData(ItemData itemData)
    {
        var (type, number) = (itemData.itemType, itemData.number);
        Data = new ItemData(type, number);
        SetIcon(GetIcon(type, number));
        SetText(GetAmountText(type, number));
        SetActiveTextAmount(type is not (ItemType.Avatar or ItemType.AvatarBorder));
        SetActiveTextCenter(type == ItemType.MaxLive);
        Helper.SetText(TextCenterIcon, (object)number);
        SetActive(true);
    }

    /// <summary>Kinds whose number tells which, not how many, stay as they are.</summary>
    public void MultipleReward(int rate)
    {
        if (activeSelf && !Data.itemType.ExceptionItemType())
            SetData(Data.itemType, Data.number * rate);
    }

    public void SetIcon(Sprite? icon) => Icon.Sprite = icon;

    public void SetText(string text) => Helper.SetText(TextAmount, text);

    public void SetActiveTextAmount(bool isActive) => Helper.SetActive(TextAmount, isActive);

    public void SetActiveTextCenter(bool isActive) => Helper.SetActive(TextCenterIcon, isActive);

    public static void SetTextColor(GameObject? text, ColorType colorType) => Helper.SetColor(text, colorType);

    internal static Sprite? GetIcon(ItemType type, int number)
        => UIFactory.GetSpriteItemRewards(type == ItemType.Live && number < 0 ? ItemType.UnlimitedLive : type, number);

    internal static string GetAmountText(ItemType type, int number) => type switch
    {
        ItemType.Coin => PanelHelper.FormatNumberCoin(number),
        ItemType.Live when number <= -60 => TextManager.GetText(TextID.Text_Hours_Short, -number / 60),
        ItemType.Live when number < 0 => TextManager.GetText(TextID.Text_Minutes_Short, -number),
        ItemType.UnlimitedLive when number is > 0 and < 24 * 60 && number % 60 == 0
            => TextManager.GetText(TextID.Text_Hours_Short, number / 60),
        ItemType.UnlimitedLive when number >= 60 => (number * 60).ToHMSString2(),
        ItemType.UnlimitedLive => TextManager.GetText(TextID.Text_Minutes_Short, number),
        ItemType.Jackpot => TextManager.GetText(TextID.Text_Jackpot),
        ItemType.MaxLive => TextManager.GetText(TextID.Text_Max),
        _ => PanelHelper.FormatNumberReward(number),
    };
}
