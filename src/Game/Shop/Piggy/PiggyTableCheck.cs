namespace Nimbril;

internal sealed class PiggyTableCheck : ConfigCheck
{
    public override void Run() => Expect("PiggyPackRewards", ReferenceStorage.GetPiggyRewardsData(1).Count > 0);
}
