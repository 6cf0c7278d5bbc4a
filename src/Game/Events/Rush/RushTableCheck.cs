namespace Nimbril;

internal sealed class RushTableCheck : ConfigCheck
{
    public override void Run()
        => Expect("RewardRush", Configs.GetRewardChallengeDatas(ChallengeType.Rush) is { Count: RushManager.TotalZone });
}
