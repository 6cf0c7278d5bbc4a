/*
 * Lists the properties that a curve can drive; None is -1, so the real ones count from 0 in the
 * order written.
 */
namespace Nimbril.Actions;

/// <summary>What a <see cref="PropertyCurve"/> changes.</summary>
public enum PropertyType
{
    None = -1,
    PositionX,
    PositionY,
    LocalPositionX,
    LocalPositionY,
    AnchoredPositionX,
    AnchoredPositionY,
    LocalScaleX,
    LocalScaleY,
    SizeDeltaX,
    SizeDeltaY,
    Alpha,
    Active,
    SortingOrder,
    EulerAnglesRawX,
    EulerAnglesRawY,
    EulerAnglesRawZ,
}
