namespace MatchThree;

/// <summary>A place in the grid; nowhere when it is made without one.</summary>
public sealed record Cordinate(int RowIndex = -1, int ColumnIndex = -1);
