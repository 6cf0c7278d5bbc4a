namespace MatchThree;

/// <summary>A cell of the board, or its light copy. The rules of falling work on both.</summary>
public interface IDataCell
{
    int Row { get; }
    int Column { get; }

    /// <summary>A hole: it has no floor, and pieces only pass through it.</summary>
    bool Excluded { get; }

    /// <summary>Of the middle item.</summary>
    ItemType Type { get; }

    /// <summary>Rails don't count.</summary>
    bool IsEmpty { get; }

    bool ContentMovable { get; }

    Cell? ToCell() => this as Cell;

    SimpleCell? ToSimpleCell() => this as SimpleCell;
}
