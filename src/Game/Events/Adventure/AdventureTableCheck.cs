namespace Nimbril;

internal sealed class AdventureTableCheck : ConfigCheck
{
    public override void Run()
    {
        const int Stages = AdventureConfig.MaxLevel / AdventureConfig.LevelsPerStage;
        Expect("AdventureReward", Configs.GetRewardChallengeDatas(ChallengeType.Adventure) is { Count: Stages });
    }
}
