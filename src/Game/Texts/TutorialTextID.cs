namespace Nimbril;

/// <summary>Texts of the first tutorials.</summary>
public enum TutorialTextID
{
    GuideColoredCars,
    DropCarHorizontally,
    GuideMoves,
    GuideTarget,
    DropCarVertically,
    GuideCarMoveOut,
    GuideAmbulance,
    GuideSaga,
    GuideLevel,
    GuideCurstone,
    ClearTheBoard,
    CarColor,
    HelpAmbulances,
}
