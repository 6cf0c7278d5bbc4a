namespace Nimbril;

/// <summary>What an ad between levels came after.</summary>
public enum InterstitialFromType
{
    WinLevel,
    ClaimChallengeRewards,
    RetryLevel,
    QuitLevel,
    OutOfMoves,
}
