using Engine;
using Pellwright;

namespace Nimbril;

public interface IMembershipOffer : IPopupOffer;

[Popup(typeof(IMembershipOffer))]
public sealed class PopupMembershipOffer : SingleOffer, IMembershipOffer, IGetShopType
{
    private GameObject _dailyReward = null!;
    private GameObject _totalReward = null!;

    public ShopType shopType => ShopType.Membership;

    protected override TypeIAP Product => Configs.typeMembershipPack;

    protected override TextID TitleID => TextID.Title_Diamond_Membership;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(620, 920);
        var item = panel.RectChild("Pack").Stretched();
        item.Showpiece("member-card", 300, -66);
        item.Sells(item.RewardTray("AtOnce", 220, 100).Anchored(Anchor.BottomLeft, 40, 376).Headed(TextID.Text_Immediate_reward));
        _dailyReward = item.RewardTray("Daily", 304, 100).Anchored(Anchor.BottomRight, -40, 376).Headed(TextID.Text_every_day_reward);
        _totalReward = item.RewardTray("Total", 540, 100).Anchored(Anchor.Bottom, 0, 190).Headed(TextID.Text_total_reward);
        item.RectChild("InfoButton").Image("ui/badge-info").Sized(60, 60).Anchored(Anchor.BottomRight, -30, 276).Pressable(ClickButtonInfo);
        item.BuyRow(() => item.GetComponent<ITakeButtonClick>()!.OnClickButton());
        Items = [item];
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.MemeberShip();
        base.OnOpenPopup();
        _dailyReward.GetComponent<IItemRewards>()!.SetDatas(Membership.DailyRow);
        _totalReward.GetComponent<IItemRewards>()!.SetDatas(Membership.Total);
    }

    public void ClickButtonInfo() => PlayCloseAnimationCallback(() => PanelHelper.OpenPopup<IMembershipInfo>(PlayOpenAnimation));
}
