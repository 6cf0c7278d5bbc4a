namespace Nimbril;

internal sealed class LuckyWheelTableCheck : ConfigCheck
{
    public override void Run()
    {
        Expect("LuckyWheel: eight slots", ReferenceStorage.FreeSpinCount == 8);
        Expect("PaidLuckyWheel: eight slots", ReferenceStorage.PaidSpinCount == 8);
    }
}
