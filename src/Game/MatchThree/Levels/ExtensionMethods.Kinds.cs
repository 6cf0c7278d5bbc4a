/*
 * Sorts kinds of item, directions and damage into groups and converts between them, without any
 * state. Several tests compare with the first and last member of a range, so they rest on the
 * order in which the enums are declared. A member put inside such a range joins its group, and the
 * painted boxes must keep the order of the colours.
 */
namespace MatchThree;

/// <content>What kinds and directions are.</content>
public static partial class ExtensionMethods
{
    public static bool IsMatchableItem(this ItemType type) => type is >= ItemType.Red and <= ItemType.Purple;

    /// <summary>
    /// The range runs from 6 to 16 and so takes in Ice at 14, which IsTopItem also accepts.
    /// </summary>
    public static bool IsObstacle(this ItemType type) => type is >= ItemType.WoodenBox and <= ItemType.TrainChild;

    public static bool IsMovableItem(this ItemType type) => !type.IsObstacle();

    public static bool IsTopItem(this ItemType type) => type == ItemType.Ice;

    public static bool IsBotItem(this ItemType type) => type is ItemType.RailRoad or ItemType.RailRoadCurve;

    public static bool IsPowerUp(this ItemType type) => type is >= ItemType.Tnt and <= ItemType.Propeller;

    /// <summary>The piece that breaks a painted box.</summary>
    public static ItemType GetBoxColor(this ItemType box) => ItemType.Red + (box - ItemType.BoxRed);

    /// <summary>What a matched piece of this colour does to its neighbours.</summary>
    public static DamageType ToDamageType(this ItemType color) => color switch
    {
        ItemType.Red => DamageType.MatchableItemRed,
        ItemType.Green => DamageType.MatchableItemGreen,
        ItemType.Blue => DamageType.MatchableItemBlue,
        ItemType.Yellow => DamageType.MatchableItemYellow,
        ItemType.Purple => DamageType.MatchableItemPurple,
        _ => DamageType.MatchableItem,
    };

    public static bool IsColorDamage(this DamageType type) => type is >= DamageType.MatchableItem and <= DamageType.MatchableItemYellow;

    /// <summary>
    /// Records read directions by a plain cast, so a value can be None or a number without a
    /// member; both fail here.
    /// </summary>
    public static bool IsDefined(this Direction direction) => direction is >= Direction.Up and <= Direction.Right;

    public static bool IsVertical(this Direction direction) => direction is Direction.Up or Direction.Down;

    public static Direction Inverse(this Direction direction) => direction switch
    {
        Direction.Up => Direction.Down,
        Direction.Down => Direction.Up,
        Direction.Left => Direction.Right,
        Direction.Right => Direction.Left,
        _ => Direction.None,
    };

    /// <summary>
    /// None and undefined numbers give (0, 0), so a walk along them would stay in place;
    /// FindBarrierFault checks IsDefined first.
    /// </summary>
    public static (int Rows, int Columns) ToStep(this Direction direction) => direction switch
    {
        Direction.Up => (-1, 0),
        Direction.Down => (1, 0),
        Direction.Left => (0, -1),
        Direction.Right => (0, 1),
        _ => (0, 0),
    };
}
