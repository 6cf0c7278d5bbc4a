namespace Nimbril;

/// <summary>The layers of a cell from the ground up; each holds one entity at most.</summary>
public enum EntityLayer
{
    Ground = 0,
    GroundAbove,
    ObjectBelow,
    Object,
    ObjectAbove,
    ObjectAbove2,
    ObjectAbove3,
    ObjectAbove4,
}
