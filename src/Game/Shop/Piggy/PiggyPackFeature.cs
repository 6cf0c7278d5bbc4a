namespace Nimbril;

internal sealed class PiggyPackFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.PiggyPack, 45, TextID.piggy_499, TextID.Piggy_Desc);

    public override bool IsOn => RemoteConfig.ActiveSafe;

    public override string Icon => "pig";
}
