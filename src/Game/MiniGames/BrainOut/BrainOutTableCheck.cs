namespace Nimbril;

internal sealed class BrainOutTableCheck : ConfigCheck
{
    public override void Run() => Expect("BrainOutReward: twice thirty", Configs.BrainOutRewardDatas.Count == 60);
}
