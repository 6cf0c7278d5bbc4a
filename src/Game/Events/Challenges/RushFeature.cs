namespace Nimbril;

internal sealed class RushFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.Rush, 27, TextID.Title_Reward_Rush, TextID.Rush_Desc);

    public override bool IsOn => true;

    public override string Icon => "rush";
}
