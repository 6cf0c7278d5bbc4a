namespace Nimbril;

internal sealed class BrainOutFeature : Feature
{
    public override UnlockFunctionData Data
        => new(UnlockFunctionType.BrainOut, RemoteConfig.BrainOutUnlockLevel, TextID.BrainOut_Name, TextID.BrainOut_Desc);

    public override bool IsOn => RemoteConfig.ActiveBrainOut;

    public override string Icon => "puzzle";
}
