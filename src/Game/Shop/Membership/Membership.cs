using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>One purchase that pays at once, and then on thirty later days. A day that is missed is not lost.</summary>
public static class Membership
{
    public static List<ItemData> DailyRow => [.. Configs.GetIAPDataByType(Configs.typeDailyMembershipPack).itemShopDatas ?? []];

    /// <summary>Everything that it gives in all its days.</summary>
    public static List<ItemData> Total => Merge(
        DailyRow.Select(static item => new ItemData(item.itemType, item.number * Configs.AmountDayReceiveMonthly)),
        Configs.GetIAPDataByType(Configs.typeMembershipPack).itemShopDatas ?? []);

    /// <summary>As it was on the day of the purchase.</summary>
    public static List<ItemData> DailyReward
        => JsonHelper.Deserialize2(GamePrefs.MembershipRewardsReceiveDaily, PanelReward.ReadItem) is { Count: > 0 } kept ? kept : DailyRow;

    /// <summary>Only on a later date than the last one paid, so turning the clock back earns nothing.</summary>
    public static bool IsRewardDue => GamePrefs.HasMembershipReward && TimeHelper.Today > GamePrefs.LastDayReceiveMembershipRewards?.Date;

    /// <summary>The first list, with the second one's things added to those of their kind.</summary>
    public static List<ItemData> Merge(IEnumerable<ItemData> items, IEnumerable<ItemData> more)
    {
        var merged = items.ToList();
        foreach (var item in more)
        {
            var index = merged.FindIndex(other => other.itemType == item.itemType);
            if (index < 0)
                merged.Add(item);
            else
                merged[index] = merged[index] with { number = merged[index].number + item.number };
        }
        return merged;
    }

    /// <summary>The subscription, in a build that sells that instead.</summary>
    public static void ShowOffer(Callback? onClose)
    {
        ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        IPopupOffer? popup = Configs.CanShowSubScription()
            ? PanelHelper.GetInstanceOr<ISubscriptionOffer>(onClose)
            : PanelHelper.GetInstanceOr<IMembershipOffer>(onClose);
        popup?.OnShow(onClose);
    }
}

[MenuStep(400, MenuStepKind.Budgeted)]
internal sealed class MembershipRewardStep : MenuStep
{
    public override bool IsDue => Membership.IsRewardDue;

    public override void Run(Callback done) => PanelHelper.OpenPopup<IDailyMembershipReward>(done);
}

[HomeOffer(10)]
internal sealed class NewMembershipHomeOffer : HomeOffer
{
    public override bool IsDue => Configs.CanShowMemberShip && OfferStep.HasReached(RemoteConfig.LevelUnlockMembership);

    /// <summary>In the place of its turn, or it could be the next offer again.</summary>
    public override void Run(Callback done)
    {
        OfferStep.Turn = 1;
        Membership.ShowOffer(done);
    }
}

[HomeOffer(60, InTurn = true)]
internal sealed class MembershipHomeOffer : HomeOffer
{
    public override bool IsDue => Configs.CanShowMemberShip;

    public override void Run(Callback done) => Membership.ShowOffer(done);
}

[HomeIcon(HomeSide.Right, 100)]
public sealed class IconMembershipOffer : BaseIconSaga
{
    public override Type PopupType => typeof(IMembershipOffer);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    protected override string? Title => TextManager.GetText(TextID.Title_Diamond_Membership);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-member");

    protected override bool _CanActive => Configs.CanShowMemberShip;

    public override void OnClickButton()
    {
        if (!GamePrefs.HasMembershipReward)
            Membership.ShowOffer(null);
    }
}
