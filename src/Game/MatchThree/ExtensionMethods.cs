using System.Collections.Generic;
using Engine;
using Nimbril;

namespace MatchThree;

public static class ExtensionMethods
{
    public static bool IsMatchableItem(this ItemType type) => type is >= ItemType.Red and <= ItemType.Purple;

    public static bool IsObstacle(this ItemType type) => type is >= ItemType.WoodenBox and <= ItemType.TrainChild;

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

    public static (int Rows, int Columns) ToStep(this Direction direction) => direction switch
    {
        Direction.Up => (-1, 0),
        Direction.Down => (1, 0),
        Direction.Left => (0, -1),
        Direction.Right => (0, 1),
        _ => (0, 0),
    };

    /// <summary>Null outside the grid.</summary>
    public static T? GetCellAt<T>(this T[,] cells, int row, int column) where T : class, IDataCell
        => row >= 0 && row < cells.GetLength(0) && column >= 0 && column < cells.GetLength(1) ? cells[row, column] : null;

    public static T? OffSetCell<T>(this T[,] cells, T cell, Direction direction, int steps = 1) where T : class, IDataCell
    {
        var (rows, columns) = direction.ToStep();
        return cells.GetCellAt(cell.Row + rows * steps, cell.Column + columns * steps);
    }

    public static ItemType OffsetType<T>(this T[,] cells, T cell, Direction direction, int steps = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, direction, steps)?.Type ?? ItemType.None;

    /// <summary>Row by row.</summary>
    public static List<T> ToList<T>(this T[,] cells)
    {
        var list = new List<T>(cells.Length);
        foreach (var cell in cells)
            list.Add(cell);
        return list;
    }

    public static List<T> Shuffle<T>(this List<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = Chance.Range(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
        return list;
    }

    public static void PlaySound(this SoundID id) => SoundManager.PlaySound(Config.GetSound(id));

    public static void AddEventListener(this MainGameEventID id, Callback listener) => GameManager.Events?.AddListener(id, listener);

    public static void AddEventListener<T>(this MainGameEventID id, Callback<T> listener) => GameManager.Events?.AddListener(id, listener);

    public static void RemoveEventListener(this MainGameEventID id, Callback listener) => GameManager.Events?.RemoveListener(id, listener);

    public static void RemoveEventListener<T>(this MainGameEventID id, Callback<T> listener)
        => GameManager.Events?.RemoveListener(id, listener);

    public static void BroadcastEvent(this MainGameEventID id) => GameManager.Events?.Broadcast(id);

    public static void BroadcastEvent<T>(this MainGameEventID id, T value) => GameManager.Events?.Broadcast(id, value);
}
