using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Draws groups of touching cells as filled shapes with a border, in the board's own units. Both pictures are cut into nine: the
/// inner one is a single cell with borders of a quarter cell, the outer one a hole in a bed, for corners that point inwards.
/// </summary>
public abstract class BedMesh : MeshBehaviour
{
    private readonly List<Quad> _quads = [];
    private readonly List<Quad> _outerQuads = [];
    private readonly List<Vector3> _groundPoints = [];
    private readonly List<int> _groundIndices = [];
    private readonly float[] _innerBorders = new float[4], _outerBorders = new float[4];
    private float[] _innerUVs = [], _outerUVs = [];
    private float _cellSize;
    private Vector2 _topLeft;

    public Sprite? Inner { get; set; }

    public Sprite? Outer { get; set; }

    /// <summary>Fills the middle of the larger shapes.</summary>
    public Color GroundColor { get; set; }

    public void Construct(List<LinkedEntityList> groups, int rowCount, int columnCount, float cellSize)
    {
        if (!Begin(rowCount, columnCount, cellSize))
            return;
        foreach (var group in groups)
        {
            var cells = group.LinkedEntities.Select(static linked => linked.Cell).ToList();
            group.GetAABB(out var row1, out var column1, out var row2, out var column2);
            var (rows, columns) = (row2 - row1 + 1, column2 - column1 + 1);
            if (rows * columns == cells.Count)
                AddRectangle(row1, column1, rows, columns);
            else if (BorderHelper.CreateNodes(rowCount, columnCount, cellSize, cells) is var ring && !EnclosesMore(ring, cells.Count))
                AddRing(ring);
            else
                AddRuns(cells);
            Decorate([.. cells.Select(static cell => new Point(cell.Row, cell.Column))]);
        }
        End();
    }

    /// <summary>False when its pictures are missing.</summary>
    protected bool Begin(int rowCount, int columnCount, float cellSize)
    {
        if (Inner is null || Outer is null)
            return false;
        (_cellSize, _topLeft) = (cellSize, new Vector2(-columnCount, rowCount) * (cellSize / 2));
        InitUVs(Inner, Outer);
        return true;
    }

    private void InitUVs(Sprite inner, Sprite outer)
    {
        inner.GetBorders(_innerBorders);
        outer.GetBorders(_outerBorders);
        (_innerUVs, _outerUVs) = (inner.GetUVs8(), outer.GetUVs8());
    }

    /// <summary>The cells of one shape.</summary>
    protected virtual void Decorate(HashSet<Point> cells) { }

    protected Vector2 GetCorner(float row, float column) => _topLeft + new Vector2(column, -row) * _cellSize;

    private void AddRectangle(int row, int column, int rows, int columns)
    {
        var (corner, step) = (GetCorner(row, column), _cellSize / 2);
        if (rows == 1)
        {
            AddHQuads(_quads, _innerBorders, _innerUVs, corner.X, corner.Y, _cellSize, step, 2 * columns - 1);
        }
        else if (columns == 1)
        {
            AddVQuads(_quads, _innerBorders, _innerUVs, corner.X, corner.Y, _cellSize, step, 2 * rows - 1);
        }
        else
        {
            AddQuads(_quads, _innerBorders, _innerUVs, corner.X, corner.Y, step, 2 * columns - 1, step, 2 * rows - 1);
            var (left, top) = (corner.X + _innerBorders[0], corner.Y - _innerBorders[1]);
            var (right, bottom) = (left + (2 * columns - 1) * step, top - (2 * rows - 1) * step);
            AddGround([new(left, top, 0), new(right, top, 0), new(right, bottom, 0), new(left, bottom, 0)]);
        }
    }

    protected void AddRing(IReadOnlyList<BorderNode> ring)
    {
        var (step, offset) = (_cellSize / 2, _cellSize / 4);
        AddGround(AddQuads(_quads, _innerBorders, _innerUVs, _outerBorders, _outerUVs, ring, step, step,
            -offset, offset, offset, -offset, _outerQuads));
    }

    /// <summary>A ring knows no holes: filling it would paint over the cells that the group surrounds.</summary>
    private bool EnclosesMore(List<BorderNode> ring, int cellCount)
        => Math.Abs(Triangulator.Area(ring.ConvertAll(static node => new Vector3(node.X, node.Y, 0))))
            > (cellCount + 0.5f) * _cellSize * _cellSize;

    /// <summary>Row by row, a strip for each run of cells.</summary>
    private void AddRuns(List<Cell> cells)
    {
        bool Has(int row, int column) => cells.Exists(cell => cell.IsAt(row, column));
        foreach (var first in cells.Where(cell => !Has(cell.Row, cell.Column - 1)))
            AddRectangle(first.Row, first.Column, 1,
                Enumerable.Range(first.Column, cells.Count).TakeWhile(column => Has(first.Row, column)).Count());
    }

    private void AddGround(List<Vector3> points)
    {
        var first = _groundPoints.Count;
        _groundIndices.AddRange(Triangulator.GetIndices(points).Select(index => first + index));
        _groundPoints.AddRange(points);
    }

    protected virtual void End()
    {
        Show(this, Inner, _quads);
        AddLayer("Corners", Outer, _outerQuads, order: 0);
        if (_groundPoints.Count == 0)
            return;
        var ground = gameObject.Child("Ground").AddComponent<MeshBehaviour>();
        ground.UpdateMesh([.. _groundPoints], [.. _groundIndices], new Vector2[_groundPoints.Count]);
        (ground.Color, ground.SortingOrder) = (GroundColor, -1);
    }

    /// <summary>Each picture has a mesh of its own, as they may lie in different textures.</summary>
    protected void AddLayer(string name, Sprite? sprite, List<Quad> quads, int order)
    {
        if (quads.Count == 0)
            return;
        var layer = gameObject.Child(name).AddComponent<MeshBehaviour>();
        Show(layer, sprite, quads);
        layer.SortingOrder = order;
    }

    private static void Show(MeshBehaviour mesh, Sprite? sprite, List<Quad> quads)
    {
        mesh.SetTexture(sprite);
        mesh.Construct(quads);
        mesh.UpdateMesh();
    }
}

/// <summary>Drawn as one, over all that lies on the road and under all that stands on it.</summary>
internal abstract class BedTemplate<T>(string drawing, Color groundColor, int order) : Template where T : BedMesh, new()
{
    public override void Build(GameObject root) => root
        .With<SortingGroup>(group => group.SortingOrder = SortingOrders.Object + order)
        .With<T>(bed => (bed.Inner, bed.Outer, bed.GroundColor)
            = (Resources.Load<Sprite>(drawing), Resources.Load<Sprite>(drawing + "-corner"), groundColor));
}
