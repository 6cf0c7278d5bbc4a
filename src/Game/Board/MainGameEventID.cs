namespace Nimbril;

/// <summary>
/// The events of the running level. What has to hold up the board until it is done is no listener but a task:
/// <see cref="Board.AddTaskOnFinished2"/>.
/// </summary>
public enum MainGameEventID
{
    BoardLoaded = 0,
    BoardLayoutFinished,
    BoardHighlighted,
    HideBoard,

    /// <summary>The board has settled, after a deploy or for another reason.</summary>
    BoardUpdateFinished,

    /// <summary>Never sent, and here for its number only: listen to <see cref="MoveStarted"/>.</summary>
    StartMove,

    /// <summary>The next car is ready, and the player may deploy it.</summary>
    MoveStarted,

    /// <summary>The board has settled after a deploy. This is the one to hear that a turn has ended.</summary>
    TurnFinished,

    /// <summary>Never sent, and here for its number only: listen to <see cref="TurnFinished"/>.</summary>
    MoveFinished,
    PushMoveCar,
    PopMoveCar,
    NextMoveCarsChanged,
    CarAdded,
    CarRemoved,
    Matching,
    TargetAchieved,
}
