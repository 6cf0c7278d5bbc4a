namespace Nimbril;

/// <summary>How one try of a level went. A rainbow bus is a joker, a tow truck a clown.</summary>
public sealed class EndLevelData
{
    public EndType EndType { get; set; }
    public LevelType LeveType { get; set; }
    public int Level { get; set; }
    public int Sublevel { get; set; }
    public int Variant { get; set; }
    public int Version { get; set; }

    // The player as he came to the level.
    public int MaxLevel { get; set; }
    public int MaxLevelLoseCount { get; set; }
    public bool HasNextCar { get; set; }
    public bool HasAddMoves { get; set; }
    public bool HasDoubleMana { get; set; }

    public int StartMoves { get; set; }

    /// <summary>Given on top of the level's own, bought, or earned by a video when none was left.</summary>
    public int ExtraMoves { get; set; }

    /// <summary>Earned by a video before the level.</summary>
    public int AddStartMoves { get; set; }
    public int UsedMoves { get; set; }

    // Special cars that the level gave.
    public int MergedRainbowBuses { get; set; }
    public int GarageRainbowBuses { get; set; }
    public int GarageTowTrucks { get; set; }
    public int GaragePoliceCars { get; set; }

    // Boosters from the player's stock.
    public int UsedRainbowBuses { get; set; }
    public int UsedTowTrucks { get; set; }
    public int UsedPoliceCars { get; set; }
    public int UsedChangeCars { get; set; }

    public bool WatchedVideo { get; set; }

    /// <summary>How often.</summary>
    public int BuyMoreMoves { get; set; }

    /// <summary>In seconds.</summary>
    public int PlayTime { get; set; }
    public int Scores { get; set; }
    public int UsedCoins { get; set; }
}
