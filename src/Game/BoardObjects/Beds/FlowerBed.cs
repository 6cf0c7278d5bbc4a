using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Beds with a bush of flowers on each cell and a small one between two cells.</summary>
public sealed class FlowerBed : BedMesh
{
    /// <summary>The kerb's front takes the lowest strip of a cell.</summary>
    private const float FlowerOffsetY = 0.06f;

    private readonly List<Quad> _flowers = [];
    private readonly List<Quad> _smallFlowers = [];
    private DoubleSprite? _plants;

    private Sprite? Flower => _plants?.Sprite1 ?? Resources.Load<Sprite>("board/flowers");

    private Sprite? SmallFlower => _plants?.Sprite2 ?? Resources.Load<Sprite>("board/flowers-small");

    /// <summary>Of a bed with other plants: the large one first.</summary>
    public static GameObject CreateTemplate(DoubleSprite plants) => Prototype.Create(nameof(FlowerBed), root =>
    {
        new FlowerBedTemplate().Build(root);
        root.GetComponent<FlowerBed>()!._plants = plants;
    });

    /// <summary>A frame one cell wide around a board of that size, open at the right end of one row.</summary>
    public void ConstructFrame(int rowCount, int columnCount, int exitRow, float cellSize)
    {
        if (!Begin(rowCount, columnCount, cellSize))
            return;
        var (right, bottom) = (columnCount, rowCount);
        BorderNode[] corners =
        [
            Node(exitRow + 1, right, CornerType.TopLeft),
            Node(exitRow + 1, right + 1, CornerType.TopRight),
            Node(bottom + 1, right + 1, CornerType.BottomRight),
            Node(bottom + 1, -1, CornerType.BottomLeft),
            Node(-1, -1, CornerType.TopLeft),
            Node(-1, right + 1, CornerType.TopRight),
            Node(exitRow, right + 1, CornerType.BottomRight),
            Node(exitRow, right, CornerType.BottomLeft),
            Node(0, right, CornerType.TopRight, isOuter: true),
            Node(0, 0, CornerType.TopLeft, isOuter: true),
            Node(bottom, 0, CornerType.BottomLeft, isOuter: true),
            Node(bottom, right, CornerType.BottomRight, isOuter: true),
        ];
        // Beside an exit in the top or bottom row the bed goes straight on, and two corners would share that place.
        AddRing([.. corners.Where(corner => corners.Count(other => (other.X, other.Y) == (corner.X, corner.Y)) == 1)]);
        var cells = new HashSet<Point>();
        for (var row = -1; row <= bottom; row++)
            cells.UnionWith([new(row, -1), new(row, right)]);
        for (var column = 0; column < right; column++)
            cells.UnionWith([new(-1, column), new(bottom, column)]);
        cells.Remove(new Point(exitRow, right));
        Decorate(cells);
        End();
    }

    private BorderNode Node(int row, int column, CornerType type, bool isOuter = false)
        => new(GetCorner(row, column).X, GetCorner(row, column).Y, type, isOuter);

    protected override void Decorate(HashSet<Point> cells)
    {
        foreach (var cell in cells)
        {
            AddFlower(_flowers, Flower, cell.row, cell.column);
            if (cells.Contains(new Point(cell.row, cell.column + 1)))
                AddFlower(_smallFlowers, SmallFlower, cell.row, cell.column + 0.5f);
            if (cells.Contains(new Point(cell.row + 1, cell.column)))
                AddFlower(_smallFlowers, SmallFlower, cell.row + 0.5f, cell.column);
        }
    }

    private void AddFlower(List<Quad> quads, Sprite? sprite, float row, float column)
    {
        var center = GetCorner(row + 0.5f, column + 0.5f) + new Vector2(0, FlowerOffsetY);
        if (sprite is not null)
            quads.Add(new Quad(center.X, center.Y, sprite.GetSizeUVs()));
    }

    protected override void End()
    {
        base.End();
        AddLayer("Flowers", Flower, _flowers, order: 1);
        AddLayer("Small flowers", SmallFlower, _smallFlowers, order: 2);
    }
}

[Template("Entities/FlowerBed")]
internal sealed class FlowerBedTemplate() : BedTemplate<FlowerBed>("board/flower-bed", Color.Parse("#c9966a"), order: -4);

public sealed partial class EntityFactory
{
    public GameObject FlowerBed => EventAssetBundle.FlowerBedPrefab ?? GetTemplate("FlowerBed");
}
