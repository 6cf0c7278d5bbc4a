using System.Linq;

namespace Nimbril;

internal sealed class RewardTableCheck : ConfigCheck
{
    public override void Run()
    {
        Expect("LevelReward: after a hard level, after another, a hard one", Configs.LevelRewardDatas.Count == 3);
        Expect("StarterReward", Configs.StarterRewardDatas.Count == Configs.NumberItemStartReward);
        Expect("ComebackRewards", Configs.GetWelcomeBackRewards(int.MaxValue) is not null);
        Expect("LevelAnniversaryReward", Configs.GetLevelAnniversaryRewardDatas(0) is not null);
        Expect("PremiumReward",
            Configs.PremiumRewardData is not null && Enumerable.Range(1, 3).All(index => Configs.GetPremiumRewardCount(index) > 0));
    }
}
