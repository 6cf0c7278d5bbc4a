namespace Nimbril;

internal sealed class ChestTableCheck : ConfigCheck
{
    public override void Run() => Expect("OpenChest", ReferenceStorage.StarChestCount > 0);
}
