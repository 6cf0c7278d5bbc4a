using System.Collections.Generic;

namespace Nimbril;

/// <summary>Chests, cards, gifts and other rewards around the levels.</summary>
public static partial class RemoteConfig
{
    private static readonly IntController _maxWelcomeBack = new("max_welcomeback", 5);
    public static int MaxWelcomeBack => _maxWelcomeBack.Value;

    private static readonly IntController _activeSafe = new("Active_Safe", 0);
    public static bool ActiveSafe => _activeSafe.Value != 0;

    private static readonly IntController _activeStarChest = new("Active_StarChest", 0);
    public static bool ActiveStarChest => _activeStarChest.Value != 0;

    private static readonly IntController _waitTimeSafe = new("Wait_Time_Safe", 0);
    public static int NextSafeWaitTime => _waitTimeSafe.Value >= 1 ? _waitTimeSafe.Value : Configs.NextOpenPiggySeconds;

    private static readonly IntController _activeUliveLuckycard = new("active_ulive_luckycard", 0);
    public static bool ActiveULiveLuckyCard => _activeUliveLuckycard.Value == 1;

    private static readonly IntController _valueULiveLuckyCard = new("value_ulive_luckycard", 15);

    private static readonly StringController _firstCard = new("first_card", "Coin|10");
    public static ItemData FirstItemLuckyCard => new(_firstCard.NotEmptyValue);

    private static readonly IntController _onlineGiftUnlockLevel = new("online_gift_level", 0);
    public static int OnlineGiftUnlockLevel => _onlineGiftUnlockLevel.Value;

    private static readonly IntController _onlineGiftReward1Minutes = new("online_gift_reward1_minutes", 15);
    private static readonly IntController _onlineGiftReward2Minutes = new("online_gift_reward2_minutes", 30);
    private static readonly IntController _onlineGiftReward3Minutes = new("online_gift_reward3_minutes", 45);
    private static readonly StringController _onlineGiftReward1Items = new("online_gift_reward1_items", "UnlimitedLive|15");
    private static readonly StringController _onlineGiftReward2Items = new("online_gift_reward2_items", "Joker|1");
    private static readonly StringController _onlineGiftReward3Items = new("online_gift_reward3_items", "Coin|50,Clown|1");

    public static int GetOnlineGiftMinutes(int milestone) => milestone switch
    {
        < 2 => _onlineGiftReward1Minutes.Value,
        2 => _onlineGiftReward2Minutes.Value,
        _ => _onlineGiftReward3Minutes.Value,
    };

    public static List<ItemData> GetOnlineGiftItems(int milestone) => ItemData.GetConfigs(milestone switch
    {
        < 2 => _onlineGiftReward1Items.Value,
        2 => _onlineGiftReward2Items.Value,
        _ => _onlineGiftReward3Items.Value,
    });

    private static readonly IntArrayController _levelUnlockPremiumRewards = new("levels_claim_premium", 15, 30, 45, 60, 100);
    public static IReadOnlyList<int> LevelUnlockPremiumRewards => _levelUnlockPremiumRewards.Values;
    public static int LevelUnlockPremiumReward => _levelUnlockPremiumRewards.ForceGet(0);

    private static readonly IntController _indexPremiumReward = new("index_premium_reward", 1);
    public static int IndexPremiumReward => _indexPremiumReward.Value;
}
