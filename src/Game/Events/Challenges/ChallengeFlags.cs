namespace Nimbril;

/// <summary>Bit numbers in the flags of a challenge record.</summary>
public enum ChallengeFlags
{
    Started = 0,
    ClaimedStage1Rewards,
    ClaimedStage2Rewards,
    ClaimedStage3Rewards,
    HasRewardLevel,
    WinLevel1,
    WinLevel2,
    WinLevel3,
    WinLevel4,
    WinLevel5,
    WinLevel6,
    WinLevel7,
    WinLevel8,
    WinLevel9,
    WinLevel10,
    WinLevel11,
    WinLevel12,
    WinLevel13,
    WinLevel14,
    WinLevel15,
}
