using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>A pick that is drawn and booked. Whichever card the player taps afterwards, this one lies under it.</summary>
/// <param name="Card">Its place in the set.</param>
public sealed record LuckyCardPick(LuckyCardSpinType SpinType, int Card, List<ItemData> Rewards)
{
    /// <summary>Call it in the frame in which the pick is paid.</summary>
    public static LuckyCardPick Book(CardData[] cards, LuckyCardSpinType spinType)
    {
        var isFree = spinType != LuckyCardSpinType.Coin;
        var isFirstTime = isFree && !GamePrefs.FirstDrawLuckyCard;
        var isPromised = isFirstTime && RemoteConfig.ActiveULiveLuckyCard;
        var card = isPromised ? Array.FindIndex(cards, IsFirstItem) : -1;
        if (card < 0)
            card = GetSelectCard([.. cards.Select(data => data.GetRatio(isFree))]);
        var rewards = cards[card].ItemData.itemType == ItemType.Jackpot
            ? [new(ItemType.Joker, 1), new(ItemType.Clown, 1), new(ItemType.PoliceCar, 1)]
            : cards[card].listItem;
        PanelReward.ClaimRewards(rewards);
        if (isFree)
            GamePrefs.LuckyCardFreePickCount++;
        else
            GamePrefs.LuckyCardPaidPickCount++;
        GamePrefs.FirstDrawLuckyCard |= isFirstTime;
        if (isPromised)
        {
            GamePrefs.ClaimedULiveLuckyCard = true;
            EventAnalyticConfigs.LogEventClaimUliveLuckyCard(rewards[0].number);
        }
        UpdateRatios(cards, card, isFree);
        return new LuckyCardPick(spinType, card, rewards);
    }

    private static bool IsFirstItem(CardData card)
        => card.ItemData.itemType == RemoteConfig.FirstItemLuckyCard.itemType
            && card.ItemData.number == RemoteConfig.FirstItemLuckyCard.number;

    /// <summary>The last one when no weight is above 0.</summary>
    public static int GetSelectCard(int[] weights)
    {
        var rest = Chance.Value * weights.Sum(static weight => (double)Math.Max(0, weight));
        for (var i = 0; i < weights.Length; i++)
        {
            if (weights[i] > 0 && (rest -= weights[i]) <= 0)
                return i;
        }
        return weights.Length - 1;
    }

    /// <summary>Only kept with the player's data: the draw goes by the table's weights.</summary>
    private static void UpdateRatios(CardData[] cards, int drawn, bool isFree)
    {
        for (var i = 0; i < Math.Min(cards.Length, GamePrefs.GetLuckyCardRatios(isFree).Length); i++)
        {
            if (i == drawn)
                GamePrefs.SetLuckyCardRatio(i, cards[i].GetRatio(isFree), isFree);
            else if (cards[i].GetBonusRatio(isFree) is > 0 and var bonus)
                GamePrefs.AddLuckyCardRatio(i, bonus, isFree);
        }
    }

    public void LogItems(bool isDoubled)
    {
        var items = isDoubled ? Rewards.ToX2() : Rewards;
        AnalyticsManager.LogGetItems(items, GetFromType.LuckyCards, isDoubled ? $"{SpinType}X2" : $"{SpinType}");
    }
}
