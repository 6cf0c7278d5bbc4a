namespace Nimbril;

/// <summary>The names of the scenes.</summary>
public static class Scenes
{
    public const string Loading = VersionConfigs.ScenePrefix + "_Loading";
    public const string MainMenu = VersionConfigs.ScenePrefix + "_MainMenu";
    public const string Transition = VersionConfigs.ScenePrefix + "_Transition";
    public const string MainGame = VersionConfigs.ScenePrefix + "_MainGame";
    public const string UnblockCar = "UnblockCar";
    public const string MatchThree = "MatchThree";
    public const string ParkingJam = "ParkingJam";
}
