using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>What the player gets for levels, days, absence and mini games.</content>
public static partial class Configs
{
    private static readonly PerGame<List<BaseRewardData>> _levelRewards = new(static () => ConfigTable.ReadRewards("LevelReward"));
    private static readonly PerGame<List<BaseRewardData>> _brainOutRewards = new(static () => ConfigTable.ReadRewards("BrainOutReward"));
    private static readonly PerGame<List<BaseRewardData>> _parkingJamRewards
        = new(static () => ConfigTable.ReadRewards("ParkingJamReward"));
    private static readonly PerGame<List<BaseRewardData>> _comebackRewardDatas
        = new(static () => ConfigTable.ReadRewards("ComebackRewards"));
    private static readonly PerGame<List<BaseRewardData>> _levelAnniversaryRewardDatas
        = new(static () => ConfigTable.ReadRewards("LevelAnniversaryReward"));
    private static readonly PerGame<List<BaseRewardData>> _rushRewardDatas = new(static () => ConfigTable.ReadRewards("RewardRush"));
    private static readonly PerGame<List<BaseRewardData>> _adventureRewardDatas
        = new(static () => ConfigTable.ReadRewards("AdventureReward"));
    private static readonly PerGame<List<BaseRewardData>> _eventRewardDatas = new(static () => ConfigTable.ReadRewards("EventReward"));
    private static readonly PerGame<List<StarterRewardData>> _starterRewardDatas
        = new(static () => ConfigTable.Read("StarterReward", static row => new StarterRewardData(row)));
    private static readonly PerGame<List<BaseRewardData>> _dailyRewards = new(static () => ConfigTable.ReadPrizes("DailyReward"));
    private static readonly PerGame<List<CardData>> _luckyCards
        = new(static () => ConfigTable.Read("LuckyCard", static row => (CardData)new CardData(row).RequireItems()));

    /// <summary>The first set of cards; none while there are not enough cards for one.</summary>
    public static LuckyCardsData? LuckyCardsDatas
        => _luckyCards.Value.Count < LuckyCardsData.CardCount
            ? null
            : new LuckyCardsData([.. _luckyCards.Value.Take(LuckyCardsData.CardCount)]);

    public static CardData[]? GetLuckyCardsDatas() => LuckyCardsDatas?.luckyCardsData;

    public static IReadOnlyList<StarterRewardData> StarterRewardDatas => _starterRewardDatas.Value;
    public static IReadOnlyList<BaseRewardData> BrainOutRewardDatas => _brainOutRewards.Value;
    public static IReadOnlyList<BaseRewardData> ParkingJamRewardDatas => _parkingJamRewards.Value;
    public static IReadOnlyList<BaseRewardData> LevelRewardDatas => _levelRewards.Value;

    /// <summary>The seven days of a week; after the last week the first comes again.</summary>
    public static BaseRewardData[] GetDailyRewardDatas(int week)
    {
        var weeks = _dailyRewards.Value.Count / NumberItemDailyReward;
        return weeks == 0 ? [] : [.. _dailyRewards.Value.Skip(week % weeks * NumberItemDailyReward).Take(NumberItemDailyReward)];
    }

    /// <summary>For who has been away so many days; none for a few.</summary>
    public static List<ItemData>? GetWelcomeBackRewards(int days)
        => days < dayComeback[0] ? null
            : Get(_comebackRewardDatas, days < dayComeback[1] ? 0 : days < dayComeback[2] ? 1 : 2);

    public static List<ItemData>? GetLevelAnniversaryRewardDatas(int index) => Get(_levelAnniversaryRewardDatas, index);
    public static List<ItemData>? GetParkingJamRewardDatas(int index) => Get(_parkingJamRewards, index);

    public static IReadOnlyList<BaseRewardData>? GetRewardChallengeDatas(ChallengeType challengeType) => challengeType switch
    {
        ChallengeType.Rush => _rushRewardDatas.Value,
        ChallengeType.Adventure => _adventureRewardDatas.Value,
        _ => null,
    };

    public static int EventRewardCount => _eventRewardDatas.Value.Count;
    public static List<ItemData> GetEventRewardDatas(int index) => _eventRewardDatas.Value[index].listItem;

    /// <summary>After the first 60 levels the rewards of the second 30 repeat.</summary>
    public static List<ItemData>? GetBrainOutReward(int level)
    {
        var index = level - 1;
        return Get(_brainOutRewards, index < _loopRewardBrainOut ? index : _loopRewardBrainOut + index % _loopRewardBrainOut);
    }

    /// <summary>What the win of a level gives: more for a hard level, less for the one after it.</summary>
    public static List<ItemData> GetLevelReward(int level, bool isHard)
    {
        var row = isHard ? 2 : LevelConfig.IsHardLevel(level - 1) ? 0 : 1;
        return [.. Get(_levelRewards, row) ?? []];
    }

    /// <summary>Adds the items to the list, one entry for each kind that can be counted.</summary>
    public static void MergeReward(List<ItemData> source, List<ItemData> destination)
    {
        foreach (var item in source)
        {
            var index = destination.FindIndex(item.Equals);
            if (index < 0)
                destination.Add(item);
            else
                destination[index] = new ItemData(item.itemType, destination[index].number + item.number);
        }
    }

    /// <summary>The nearest row; none for an empty table.</summary>
    private static List<ItemData>? Get(PerGame<List<BaseRewardData>> table, int index) => table.Value.ForceGet(index)?.listItem;
}
