namespace Nimbril;

/// <summary>The rails of a tram, cut from the drawing of a ring.</summary>
public sealed class Railroad9Slices : PathMesh
{
    public void Construct(Path path, int rowCount, int columnCount, float cellSize)
        => Lay([path], rowCount, columnCount, cellSize, (_, _, left, top, type)
            => AddQuad(left, top, left + cellSize, top - cellSize, Sprite!.GetUVs8(), type));
}
