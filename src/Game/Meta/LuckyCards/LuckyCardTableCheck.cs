namespace Nimbril;

internal sealed class LuckyCardTableCheck : ConfigCheck
{
    public override void Run() => Expect("LuckyCard: a whole set", Configs.LuckyCardsDatas is not null);
}
