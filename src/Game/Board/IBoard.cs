using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The board as the entities on it see it: the one that is played, or the small one of a demonstration.</summary>
public interface IBoard
{
    int RowCount { get; }

    int ColumnCount { get; }

    /// <summary>The size of a cell in the board's own units.</summary>
    float UnscaledCellSize { get; }

    /// <summary>The size of a cell in the world.</summary>
    float CellSize { get; }

    /// <summary>The parent of everything on the board.</summary>
    GameObject gameObject { get; }

    ICell? GetICell(int row, int column);

    Vector3 GetCellPosition(int row, int column);

    /// <summary>Replaces a colour of the level's text by the one that is played instead; false when it stays.</summary>
    bool SwapColor(ref EntityColor color);

    /// <summary>Counts one more thing of the colour.</summary>
    void AddColor(EntityColor color);

    T CreateEntity<T>(GameObject template, int row, int column, bool hasOffset = false) where T : Entity, new();

    /// <summary>Sets the entity up in the callback, before its cell holds it.</summary>
    T CreateEntity<T>(GameObject template, int row, int column, Callback<T>? awakeCallback, bool hasOffset = false) where T : Entity, new();

    void AddEntity(int row, int column, Entity entity);
}
