namespace Nimbril;

internal sealed class ParkingJamTableCheck : ConfigCheck
{
    public override void Run() => Expect("ParkingJamReward", Configs.ParkingJamRewardDatas.Count > 0);
}
