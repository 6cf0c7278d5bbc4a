namespace Nimbril;

internal sealed class StarChestFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.StarChest, 35, TextID.Star_Chest_Name, TextID.Star_Chest_Desc);

    public override bool IsOn => RemoteConfig.ActiveStarChest;

    public override string Icon => "chest";
}
