namespace Nimbril;

/// <summary>Where an item came from, for the analytics.</summary>
public enum GetFromType
{
    Unlock = 0,
    ConnectFacebook,
    LuckyCards,
    LoseRewards,
    DailyRewards,
    ComebackRewards,
    GiftCodeRewards,
    WelcomeLevelRewards,
    ZoneRewards,
    RushStageRewards,
    AdventureStageRewards,
    UnblockCarRewards,
    SeasonFreeRewards,
    BrainOutRewards,
    SeasonSilverRewards,
    SeasonGoldenRewards,
    ParkingJamStageRewards,
    WinLevelRewards,
    ParkingJamStartRewards,
    XmasTreeDecorRewards,
    MatchThreeRewards,
}
