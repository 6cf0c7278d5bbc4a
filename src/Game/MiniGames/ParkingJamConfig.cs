namespace Nimbril;

/// <summary>The parking jam: its levels, and what playing costs and earns.</summary>
public static partial class ParkingJamConfig
{
    public const int TotalLevel = 15;
    public const int TotalZone = 5;
    public const int LevelsPerStage = 3;
    public const int TicketPerPlay = 10;

    // For levels won outside of it.
    public const int TicketRewardPerLevel = 5;
    public const int TicketRewardPerLevelChallenge = 5;
    public const int TicketRewardPerLevelBrainOut = 5;
}
