namespace MatchThree;

/// <summary>The events of the Match-3 scene.</summary>
public enum MainGameEventID
{
    /// <summary>With the <see cref="LevelData"/>.</summary>
    LevelLoaded,

    /// <summary>The board's entry has ended.</summary>
    PlayLevel,
    ItemRemoved,
    TargetFinished,
    OutOfMoves,

    /// <summary>The last goal is met.</summary>
    LevelCompleted,
    WinLevel,

    /// <summary>A move is spent.</summary>
    ItemMove,

    /// <summary>With the <see cref="Item"/>, as are the two others that count for the goals.</summary>
    ItemMatch,
    TopItemMatch,
    CheckObstacle,
    ObstacleDestroy,

    /// <summary>With the <see cref="LevelData"/>.</summary>
    ResetGame,
    LevelFailed,
    BuyItem,
    CoinChanged,
    LifeChanged,
    ItemDestroy,

    /// <summary>With the <see cref="ItemType"/>: a goal counts it, and shows that at <see cref="EndCollectTarget"/>.</summary>
    StartCollectTarget,
    EndCollectTarget,

    /// <summary>With the <see cref="Direction"/>.</summary>
    SwipeItem,
    EndOfFallCycle,
    EndOfFallStep,
}
