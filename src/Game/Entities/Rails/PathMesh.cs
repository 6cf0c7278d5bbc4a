using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Rails or a road: one piece in each cell of a path. It lies under the board's object, whose middle is its own.</summary>
public abstract class PathMesh : MeshBehaviour
{
    /// <summary>Holds all pieces, as a mesh has only one texture.</summary>
    public Sprite? Sprite { get; set; }

    /// <param name="addPiece">Gets the path, the index of the cell on it, the left and the top of the cell, and the kind of piece.</param>
    protected void Lay(IReadOnlyList<Path> paths, int rowCount, int columnCount, float cellSize,
        Action<Path, int, float, float, QuadType> addPiece)
    {
        if (Sprite is null)
            return;
        SetTexture(Sprite);
        Construct(paths.Sum(static path => path.CellCount));
        foreach (var path in paths)
        {
            var index = 0;
            path.BrowseQuads(-columnCount * cellSize / 2, rowCount * cellSize / 2, cellSize,
                (left, top, type) => addPiece(path, index++, left, top, type));
        }
        UpdateMesh();
    }

    /// <summary>A piece of a drawing that is a grid of them.</summary>
    protected UV4 GetPiece(int row, int column, int rowCount, int columnCount)
    {
        var area = Sprite!.Uv;
        var (width, height) = (area.Size.X / columnCount, area.Size.Y / rowCount);
        var (left, top) = (area.XMin + column * width, area.YMax - row * height);
        return new UV4(left, top, left + width, top - height);
    }
}
