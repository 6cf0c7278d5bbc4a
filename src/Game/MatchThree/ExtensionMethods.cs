using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

public static class ExtensionMethods
{
    public static bool IsMatchableItem(this ItemType type) => type is >= ItemType.Red and <= ItemType.Purple;

    public static bool IsObstacle(this ItemType type) => type is >= ItemType.WoodenBox and <= ItemType.TrainChild;

    public static bool IsMovableItem(this ItemType type) => !type.IsObstacle();

    /// <summary>An obstacle that stands for itself, not the boom of a barrier or a carriage.</summary>
    public static bool IsTarget(this ItemType type) => type is >= ItemType.WoodenBox and <= ItemType.Ice;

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

    public static T? GetLeft<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Left, offSet);

    public static T? GetRight<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Right, offSet);

    public static T? GetUp<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Up, offSet);

    public static T? GetDown<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Down, offSet);

    public static ItemType OffsetType<T>(this T[,] cells, T cell, Direction direction, int steps = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, direction, steps).GetTypeSafe();

    public static ItemType GetTypeSafe(this IDataCell? cell) => cell?.Type ?? ItemType.None;

    public static bool IsEmptySafe(this IDataCell? cell) => cell is { IsEmpty: true };

    public static bool HasMatchable(this Cell? cell) => cell?.MatchableItem is not null;

    /// <summary>With its neighbour in that direction. False, and nothing changes, when one of the two is empty or missing.</summary>
    public static bool SwapItem(this SimpleCell[,] cells, SimpleCell cell, Direction direction, out SimpleCell? target)
    {
        target = cells.OffSetCell(cell, direction);
        if (cell.IsEmpty || target is not { IsEmpty: false })
            return false;
        cell.SwapData(target);
        return true;
    }

    /// <summary>Those near the most obstacles first.</summary>
    public static List<SimpleCell> SortPiority(this List<SimpleCell> cells)
        => [.. cells.OrderByDescending(static cell => cell.PriorityIndex)];

    public static int CalculateHash(this int[] values)
        => values.Aggregate(values.Length, static (hash, value) => unchecked(hash * 314159 + value));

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

    public static void ResetLocalTransform(this Transform transform)
    {
        transform.ResetocalPosition();
        transform.LocalAngle = 0;
        transform.ResetLocalScale();
    }

    public static void ResetGlobalTransform(this Transform transform)
    {
        (transform.Position, transform.Angle) = (Vector3.Zero, 0);
        transform.ResetLocalScale();
    }

    public static void ResetocalPosition(this Transform transform) => transform.LocalPosition = Vector3.Zero;

    public static void ResetLocalScale(this Transform transform) => transform.LocalScale = Vector3.One;

    /// <summary>An id whose text needs a value, or has no use for the one given, shows its own name.</summary>
    public static string GetText(this TutorialTextID id, string? value = null) => (id, value) switch
    {
        (TutorialTextID.MatchItems, null) => TextManager.GetText(TextID.MatchThree_Tutorial),
        (TutorialTextID.CreateSpecialItem, not null) => string.Format(TextManager.GetText(TextID.MatchThree_Tutorial_Special), value),
        _ => $"{id}",
    };

    public static void PlaySound(this SoundID id) => SoundManager.PlaySound(Config.GetSound(id));

    public static void AddEventListener(this MainGameEventID id, Callback listener) => GameManager.Events?.AddListener(id, listener);

    public static void AddEventListener<T>(this MainGameEventID id, Callback<T> listener) => GameManager.Events?.AddListener(id, listener);

    public static void RemoveEventListener(this MainGameEventID id, Callback listener) => GameManager.Events?.RemoveListener(id, listener);

    public static void RemoveEventListener<T>(this MainGameEventID id, Callback<T> listener)
        => GameManager.Events?.RemoveListener(id, listener);

    public static void BroadcastEvent(this MainGameEventID id) => GameManager.Events?.Broadcast(id);

    public static void BroadcastEvent<T>(this MainGameEventID id, T value) => GameManager.Events?.Broadcast(id, value);
}
