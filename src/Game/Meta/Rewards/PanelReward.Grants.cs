using System.Collections.Generic;
using Nimbril;

/// <content>What each kind of reward gives. The counters aren't told: they count up when the icons land.</content>
public sealed partial class PanelReward
{
    public static void ClaimRewards(List<ItemData> itemDatas) => itemDatas.ForEach(ClaimReward);

    /// <summary>For a prize whose mark or price is in the older saved game, which is written only now and then.</summary>
    public static void SaveWithOlderGame() => GamePrefs.SaveBothGames();

    public static void ClaimReward(ItemData[] itemDatas) => ClaimRewards([.. itemDatas]);

    public static void ClaimReward(ItemData itemData)
    {
        var count = itemData.number;
        switch (itemData.itemType)
        {
            case ItemType.Jackpot:
                GamePrefs.AddJokers(count);
                GamePrefs.AddClowns(count);
                GamePrefs.AddPoliceCars(count);
                break;
            case ItemType.EventItem:
                Manager.AddWinPoints(Context.LevelType, Context.Level, count);
                break;
            case ItemType.ParkingJamTicket:
                GamePrefs.ParkingJamTickets += count;
                break;
            case ItemType.ParkingJamIceBooster:
                GamePrefs.AddParkingJamIceBooster(count, broadcast: false);
                break;
            case ItemType.Dice:
                GamePrefs.AddRollAndWinDices(count, broadcast: false);
                break;
            default:
                GamePrefs.ClaimReward(itemData);
                break;
        }
    }

    /// <summary>Marks that day of the membership as claimed, and adds the daily items to the list.</summary>
    public static void RestoreDayReceiveMembership(int days, List<ItemData> itemDatas)
    {
        GamePrefs.DayReceivedMembershipRewards = days + 1;
        GamePrefs.LastDayReceiveMembershipRewards = TimeHelper.Now;
        var daily = JsonHelper.Deserialize2(GamePrefs.MembershipRewardsReceiveDaily, ReadItem);
        if (days == 0 && daily.Count == 0)
        {
            daily = Configs.GetIAPDataByType(TypeIAP.membership_daily).itemShopDatas ?? [];
            GamePrefs.MembershipRewardsReceiveDaily = JsonHelper.Serialize(daily, static item => item.Serialize());
        }
        itemDatas.AddRange(daily);
    }

    /// <summary>Carries out the items that are orders rather than things, and leaves the things.</summary>
    internal static List<ItemData> TakeOutOrders(List<ItemData> itemDatas, out bool hasNewLevel)
    {
        List<ItemData> things = [.. itemDatas];
        hasNewLevel = false;
        for (var i = things.Count - 1; i >= 0; i--)
        {
            var item = things[i];
            switch (item.itemType)
            {
                case ItemType.Level:
                    hasNewLevel = true;
                    ClaimReward(item);
                    break;
                case ItemType.DayReceivedMembership:
                    RestoreDayReceiveMembership(item.number, things);
                    break;
                case ItemType.RemoveAds:
                    GamePrefs.AdsRemoved = true;
                    break;
                default:
                    continue;
            }
            things.RemoveAt(i);
        }
        return things;
    }

    internal static ItemData ReadItem(string text)
    {
        var item = default(ItemData);
        item.Deserialize(text);
        return item;
    }
}
