namespace Nimbril;

/// <summary>The rails of a train. Its drawing has a straight piece and, right of it, a bend that leads down.</summary>
public sealed class Railroad : PathMesh
{
    public void Construct(Path path, int rowCount, int columnCount, float cellSize)
        => Lay([path], rowCount, columnCount, cellSize, (_, _, left, top, type)
            => AddQuad(left, top, left + cellSize, top - cellSize, GetPiece(0, 0, 1, 2), GetPiece(0, 1, 1, 2), type));
}
