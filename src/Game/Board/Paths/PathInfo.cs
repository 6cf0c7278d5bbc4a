namespace Nimbril;

/// <summary>What it takes to draw a path's ends: the ways that lead into it from its first and its last cell.</summary>
public sealed record PathInfo(int CellCount, Direction StartDirection, Direction EndDirection);
