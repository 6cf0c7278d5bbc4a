namespace Nimbril;

/// <summary>The parking jam: what a won level gives for it.</summary>
public static partial class ParkingJamConfig
{
    public const int TicketRewardPerLevel = 5;
    public const int TicketRewardPerLevelChallenge = 5;
    public const int TicketRewardPerLevelBrainOut = 5;
}
