using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The two packs that a live event sells while it runs. Each can be bought once in an edition.</summary>
public abstract class EventOffers : MultiOffers, IGetShopType
{
    private OfferCountdown _cooldown = null!;

    public abstract ShopType shopType { get; }

    /// <summary>Null while it is not known.</summary>
    protected abstract DateTime? EndTime { get; }

    /// <summary>What a pack adds to the maximum of lives, whatever the table says.</summary>
    protected virtual int ExtraLives => GamePrefs.ExtraLivesOfOffer;

    /// <summary>Tells the report of a purchase where it was made.</summary>
    protected abstract void SetPath();

    /// <summary>Fills the square above the packs.</summary>
    protected abstract void BuildPicture(GameObject place);

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(660, 880);
        panel.RectChild("Glow").Image("ui/glow").Sized(270, 270).Anchored(Anchor.Top, 0, -75).With<Spinner>(static glow => glow.Speed = 15);
        BuildPicture(panel.RectChild("Picture").Sized(180, 180).Anchored(Anchor.Top, 0, -120));
        panel.RectChild("Duration").Sized(570, 60).Anchored(Anchor.Top, 0, -304)
            .Text(TextID.text_event_maximum_lives, 24, PopupBuilding.Ink);
        _cooldown = panel.TimeLeft();
        Items = panel.Cards(ShopBuilding.ItemSize, ("card-pink", "bundle-small"), ("card-teal", "bundle-large"));
    }

    public override void OnOpenPopup()
    {
        SetPath();
        _cooldown.gameObject.SetActive(EndTime is not null);
        _cooldown.CountTo(EndTime);
        base.OnOpenPopup();
    }

    /// <summary>Always anew: buying one pack changes the maximum of lives that the other shows.</summary>
    protected override void SetItemData(GameObject itemObject, ShopIAPData data)
    {
        data.itemShopDatas = (data.itemShopDatas ?? []).ConvertAll(item
            => item.itemType == ItemType.MaxLive ? item with { number = ExtraLives } : item);
        itemObject.GetComponentInChildren<ItemRewards>(includeInactive: true)!.gameObject
            .InTray(hasLives: data.itemShopDatas.Exists(static item => item.itemType.ItemAsLive()));
        base.SetItemData(itemObject, data);
        itemObject.GetComponent<IItemShop>()!.ForceSetData(data);
        var button = itemObject.GetComponentInChildren<SetButtonInteractable>(includeInactive: true)!;
        button.AlwaysInteractive = true;
        if (!IsBought(data.bundleID))
        {
            button.OnSetInteractive(ColorType.Green);
            return;
        }
        itemObject.GetComponent<ISetPrice>()!.SetPrice(TextManager.GetText(TextID.Sold_out), null);
        button.OnDisableInteractive(ColorType.Gray);
    }

    protected override void OnBuyItem(GameObject itemObject, TypeIAP typeIAP)
    {
        if (IsBought(typeIAP))
            PanelHelper.ShowNoticeMessage(TextID.Sold_out);
        else if (TimeHelper.Now > EndTime)
            PanelHelper.ShowNoticeMessage(TextID.Ended);
        else
            base.OnBuyItem(itemObject, typeIAP);
    }

    private static bool IsBought(TypeIAP pack) => Configs.IgnoreMaxLiveInBunlde(pack);
}
