using System.Linq;
using Engine;
using Harrowkin.Remote;
using Harrowkin.Remote.Pellwright;

namespace Nimbril;

/// <summary>Reads every table and configuration file.</summary>
internal sealed class ConfigCheck : ICheck
{
    public void Run()
    {
        Expect("LevelConfig", LevelConfig.Instance is not null);
        Expect("LevelUnlockFunctionScriptableObject", LevelUnlockFunctionScriptableObject.Instance is not null);
        foreach (var feature in LevelUnlockFunctionScriptableObject.Instance?.UnlockFunctionDatas ?? [])
            Expect($"LevelUnlockFunctionScriptableObject: a feature with an icon, not {feature.unlockFunctionType}",
                UIFactory.GetUnlockIcon(feature.unlockFunctionType) is not null);
        Expect("LevelReward: after a hard level, after another, a hard one", Configs.LevelRewardDatas.Count == 3);
        Expect("DailyReward: whole weeks", Configs.GetDailyRewardDatas(0).Length == Configs.NumberItemDailyReward);
        Expect("LuckyCard: a whole set", Configs.LuckyCardsDatas is not null);
        Expect("StarterReward", Configs.StarterRewardDatas.Count == Configs.NumberItemStartReward);
        Expect("ComebackRewards", Configs.GetWelcomeBackRewards(int.MaxValue) is not null);
        Expect("LevelAnniversaryReward", Configs.GetLevelAnniversaryRewardDatas(0) is not null);
        Expect("BrainOutReward: twice thirty", Configs.BrainOutRewardDatas.Count == 60);
        Expect("ParkingJamReward", Configs.ParkingJamRewardDatas.Count > 0);
        Expect("RewardRush",
            Configs.GetRewardChallengeDatas(ChallengeType.Rush) is { Count: RushConfig.MaxLevel / RushConfig.LevelsPerStage });
        Expect("AdventureReward",
            Configs.GetRewardChallengeDatas(ChallengeType.Adventure) is { Count: AdventureConfig.MaxLevel / AdventureConfig.LevelsPerStage });
        Expect("EventReward", Configs.EventRewardCount > 0);
        Expect("PremiumReward",
            Configs.PremiumRewardData is not null && Enumerable.Range(1, 3).All(index => Configs.GetPremiumRewardCount(index) > 0));
        Expect("OpenChest", ReferenceStorage.StarChestCount > 0);
        Expect("LuckyWheel and PaidLuckyWheel: eight slots", ReferenceStorage.FreeSpinCount == 8 && ReferenceStorage.PaidSpinCount == 8);
        Expect("PiggyPackRewards", ReferenceStorage.GetPiggyRewardsData(1).Count > 0);
        Expect("SuperPass and SuperPassRewards: a reward for every stage", ReferenceStorage.MileStonePassDatas.Count == 3
            && ReferenceStorage.MileStonePassDatas.All(track
                => track.listMileStone.Count == ReferenceStorage.MileStonePass?.mileStone.Count));
        Expect("Gift", LocalRemoteService.TryRead<ListGift>("Gift", out _, out _));
        Expect("Dialogue", Configs.GetDialogueData(1, (int)LocationDialogue.menu) is not null);
        foreach (var product in Configs.AvailableIAPPackIDs)
            Expect($"ShopIAP: {product}", Configs.GetPriceIAP(product) > 0);
    }

    private static void Expect(string what, bool isThere)
    {
        if (!isThere)
            Log.Error($"Something is missing in assets/config. {what}");
    }
}
