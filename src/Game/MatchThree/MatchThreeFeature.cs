namespace Nimbril;

internal sealed class MatchThreeFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.MatchThree, 65, TextID.MatchThree_Name, TextID.MatchThree_Desc);

    public override bool IsOn => RemoteConfig.MatchThreeEnabled;

    public override string Icon => "match-three";
}
