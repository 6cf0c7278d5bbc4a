namespace Nimbril;

/// <summary>What a tap hurries after a win.</summary>
public enum TapToSkip
{
    None = 0,

    /// <summary>Cars that drive across the board for the moves that are left.</summary>
    BonusScores,

    /// <summary>Moves that become score where they stand.</summary>
    MoveScores,
}
