namespace Nimbril;

/// <summary>The screen over which the shop was opened.</summary>
public enum ShopLocationType
{
    Non = -1,
    MainMenu,
    GamePlay,
    ParkingJam,
    RollAndWin,
    Challenge,
}
