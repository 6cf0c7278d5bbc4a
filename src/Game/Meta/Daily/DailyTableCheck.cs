namespace Nimbril;

internal sealed class DailyTableCheck : ConfigCheck
{
    public override void Run()
        => Expect("DailyReward: whole weeks", Configs.GetDailyRewardDatas(0).Length == Configs.NumberItemDailyReward);
}
