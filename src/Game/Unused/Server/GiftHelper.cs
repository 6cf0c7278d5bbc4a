using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using Pellwright.Server;

namespace Nimbril;

public enum GiftConditionType
{
    None = -1,
    Platform,
    AppVersion,
    MaxLevel,
}

/// <summary>The gifts that the server offers to everybody. They can be fetched and read; the game does not hand them out.</summary>
public static class GiftHelper
{
    public const char RewardSeparator = ',';

    /// <summary>By the number of the reward.</summary>
    private static readonly ImmutableArray<ItemType> _rewards =
    [
        ItemType.Coin, ItemType.Live, ItemType.UnlimitedLive, ItemType.Ticket, ItemType.BrainOutTicket, ItemType.Joker, ItemType.Clown,
        ItemType.PoliceCar, ItemType.ChangeCar, ItemType.NextCar, ItemType.AddMoves, ItemType.DoubleMana, ItemType.EventItem,
    ];

    /// <param name="callback">Gets null when gifts are switched off or can't be had.</param>
    public static void GetFreeGifts(Callback<List<GiftData>?> callback)
    {
        if (!RemoteConfig.RemoteGiftEnabled)
        {
            callback(null);
            return;
        }
        var endWaiting = Waiting.ShowSoon();
        ServerHelper.Server.GetFreeGifts((gifts, _) =>
        {
            endWaiting();
            callback(gifts);
        });
    }

    /// <param name="rewardText">Numbers of rewards with their counts: "0_100,5_2".</param>
    public static void ParseGifts(string rewardText, List<ItemData> items)
    {
        foreach (var entry in rewardText.Split(RewardSeparator, StringSplitOptions.RemoveEmptyEntries))
            ParseGift(entry, items);
    }

    public static void ParseGift(string entry, List<ItemData> items)
    {
        var (typeText, count) = CommandHelper.SplitEntry(entry);
        if (GetRewardType(typeText) is >= 0 and var type)
            items.Add(new ItemData(_rewards[type], count.ToInt()));
    }

    /// <summary>-1 for a number that no reward has.</summary>
    public static int GetRewardType(string typeText) => typeText.ToInt() is >= 0 and var type && type < _rewards.Length ? type : -1;
}
