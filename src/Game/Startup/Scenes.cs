namespace Nimbril;

/// <summary>The names of the scenes.</summary>
public static class Scenes
{
    public const string Loading = "Classic_Loading";
    public const string MainMenu = "Classic_MainMenu";
    public const string Transition = "Classic_Transition";
    public const string MainGame = "Classic_MainGame";
    public const string UnblockCar = "UnblockCar";
    public const string MatchThree = "MatchThree";
    public const string ParkingJam = "ParkingJam";
}
