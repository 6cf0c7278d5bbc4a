namespace Nimbril;

internal sealed class RushFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.Rush, 28, TextID.Title_Reward_Rush, TextID.Rush_Desc);

    public override bool IsOn => true;

    public override string Icon => "rush";
}
