namespace Nimbril;

/// <summary>The events of the running level.</summary>
public enum MainGameEventID
{
    BoardLoaded = 0,
    BoardLayoutFinished,
    BoardHighlighted,
    HideBoard,
    BoardUpdateFinished,
    StartMove,
    MoveStarted,
    TurnFinished,
    MoveFinished,
    PushMoveCar,
    PopMoveCar,
    NextMoveCarsChanged,
    CarAdded,
    CarRemoved,
    Matching,
    TargetAchieved,
}
