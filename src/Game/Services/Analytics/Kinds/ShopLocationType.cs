namespace Nimbril;

/// <summary>The screen over which the shop was opened.</summary>
public enum ShopLocationType
{
    Non = -1,
    MainMenu,
    GamePlay,
    ParkingJam,

    /// <summary>Also the parking jam's map; <see cref="ParkingJam"/> is only its levels.</summary>
    RollAndWin,

    Challenge,
}
