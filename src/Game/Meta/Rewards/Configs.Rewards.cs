using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>What the player gets for levels, days, absence and mini games.</content>
public static partial class Configs
{
    private static readonly PerGame<List<LevelRewardData>> _levelRewards
        = new(static () => ConfigTable.Read("LevelReward", static row => new LevelRewardData(row)));
    private static readonly PerGame<List<BrainOutRewardData>> _brainOutRewards
        = new(static () => ConfigTable.Read("BrainOutReward", static row => new BrainOutRewardData(row)));
    private static readonly PerGame<List<ParkingJamRewardData>> _parkingJamRewards
        = new(static () => ConfigTable.Read("ParkingJamReward", static row => new ParkingJamRewardData(row)));
    private static readonly PerGame<List<BaseRewardData>> _levelAnniversaryRewardDatas
        = new(static () => ConfigTable.Read("LevelAnniversaryReward", static row => new BaseRewardData(row)));

    /// <summary>The first set of cards; null while there are not enough cards for one.</summary>
    public static LuckyCardsData? LuckyCardsDatas => ReferenceStorage._LuckyCardScriptableObject.cardDatas.FirstOrDefault();

    public static CardData[]? GetLuckyCardsDatas() => LuckyCardsDatas?.luckyCardsData;

    public static IReadOnlyList<StarterRewardData> StarterRewardDatas => ReferenceStorage._StarterRewardScriptableObject.starterRewardDatas;
    public static IReadOnlyList<BrainOutRewardData> BrainOutRewardDatas => _brainOutRewards.Value;
    public static IReadOnlyList<ParkingJamRewardData> ParkingJamRewardDatas => _parkingJamRewards.Value;
    public static IReadOnlyList<LevelRewardData> LevelRewardDatas => _levelRewards.Value;

    /// <summary>The seven days of a week; after the last week the first comes again.</summary>
    public static DailyRewardData[] GetDailyRewardDatas(int week)
    {
        var weeks = ReferenceStorage._DailyRewardScriptableObject.weeklyRewardDatas;
        return weeks.Length == 0 ? [] : weeks[Math.Max(0, week) % weeks.Length].dailyRewardDatas;
    }

    /// <summary>For a player who was away for that many days; null after only a few.</summary>
    public static List<ItemData>? GetWelcomeBackRewards(int days)
        => days < dayComeback[0] ? null
            : ReferenceStorage._ComebackRewardsScriptableObject.combebackDatas
                .ForceGet(days < dayComeback[1] ? 0 : days < dayComeback[2] ? 1 : 2)?.listItem;

    public static List<ItemData>? GetLevelAnniversaryRewardDatas(int index) => Get(_levelAnniversaryRewardDatas, index);
    public static List<ItemData>? GetParkingJamRewardDatas(int index) => Get(_parkingJamRewards, index);

    public static IReadOnlyList<RewardRushData>? GetRewardChallengeDatas(ChallengeType challengeType) => challengeType switch
    {
        ChallengeType.Rush => ReferenceStorage._RewardRushScriptableObject.rewardRushDatas,
        ChallengeType.Adventure => ReferenceStorage._AdventureRewardData.rewardRushDatas,
        _ => null,
    };

    public static int EventRewardCount => ReferenceStorage._EventRewardData.rewardRushDatas.Length;
    public static List<ItemData> GetEventRewardDatas(int index) => ReferenceStorage._EventRewardData.rewardRushDatas[index].datas;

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

    /// <summary>The nearest row; null for an empty table.</summary>
    private static List<ItemData>? Get<T>(PerGame<List<T>> table, int index) where T : BaseRewardData
        => table.Value.ForceGet(index)?.listItem;
}
