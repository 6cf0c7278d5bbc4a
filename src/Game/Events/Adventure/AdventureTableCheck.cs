namespace Nimbril;

internal sealed class AdventureTableCheck : ConfigCheck
{
    public override void Run()
        => Expect("AdventureReward", Configs.GetRewardChallengeDatas(ChallengeType.Adventure) is { Count: RushManager.TotalZone });
}
