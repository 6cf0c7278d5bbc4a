namespace Nimbril;

internal sealed class LuckyWheelTableCheck : ConfigCheck
{
    public override void Run()
    {
        Expect("LuckyWheel", ReferenceStorage.FreeSpinCount > 0);
        Expect("PaidLuckyWheel", ReferenceStorage.PaidSpinCount > 0);
    }
}
