namespace Nimbril;

internal sealed class EventTableCheck : ConfigCheck
{
    public override void Run() => Expect("EventReward", Configs.EventRewardCount > 0);
}
