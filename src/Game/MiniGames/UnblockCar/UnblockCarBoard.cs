using System.Numerics;
using Engine;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>What the cars stand on: slabs within a flower bed, and the road that leads out through its gap.</summary>
public sealed class UnblockCarBoard : BoardBehaviour
{
    /// <summary>Keeps the gate within a narrow window. It still covers the end of the mask.</summary>
    private const float GateInset = 0.12f;

    private GameObject? _frame;

    public BoardBackground Background { get; set; } = null!;
    public BoardBorder Border { get; set; } = null!;
    public SpriteRenderer WayRenderer { get; set; } = null!;

    /// <summary>Stands where the mask ends, so that the ambulance seems to drive in.</summary>
    public GameObject Gate { get; set; } = null!;

    public SpriteMask Mask { get; set; } = null!;
    public Transform CarParentTransform { get; set; } = null!;

    /// <summary>The flower bed and the kerb around it are a good cell wide.</summary>
    public Vector2 SizeWithFrame => new Vector2(ColumnCount + 2.3f, RowCount + 2.3f) * CellSize;

    public void Construct(LevelData levelData, float unscaledCellSize, float scale)
    {
        var (rows, columns, size) = (levelData.RowCount, levelData.ColumnCount, unscaledCellSize);
        Construct(rows, columns, size, scale);
        Background.transform.DestroyChildren();
        Background.SetSprites(SpriteFactory.Instance!.GetBoardBackground(UnblockCarController.SceneryLevel));
        Background.Construct(rows + 2, columns + 2, size, static (_, _) => true);
        Border.SetSprites(SpriteFactory.Instance.GetBoardBorder(UnblockCarController.SceneryLevel));
        Border.Construct(BorderHelper.CreateBorders(rows + 2, columns + 2, size, (row, column)
            => row >= 0 && row < rows + 2 && column >= 0 && column < columns + 2), size);

        var wayY = ((rows - 1) / 2f - levelData.TargetRow) * size;
        WayRenderer.SetWidth((columns + 1) * size);
        WayRenderer.gameObject.At(size / 2, wayY);
        Gate.At((columns / 2f + 1) * size - GateInset, wayY);

        _frame?.Destroy();
        if (EventAssetBundle.CurbstonePrefab is { } curbstone)
        {
            _frame = CreateCurbstones(curbstone, levelData, size);
        }
        else
        {
            _frame = EntityFactory.Instance!.FlowerBed.Copy(transform);
            _frame.GetComponent<FlowerBed>()!.ConstructFrame(rows, columns, levelData.TargetRow, size);
        }

        Mask.gameObject.At(size / 2, 0).transform.LocalScale = new Vector3((columns + 1) * size, rows * size, 1);
        CarParentTransform.DestroyChildren();
    }

    /// <summary>One on each cell around the board but the exit, the lower ones in front.</summary>
    private GameObject CreateCurbstones(GameObject curbstone, LevelData levelData, float size)
    {
        var (rows, columns) = (levelData.RowCount, levelData.ColumnCount);
        var ring = gameObject.Child("Curbstones").With<SortingGroup>(static group => group.SortingOrder = SortingOrders.Object - 1);
        for (var row = -1; row <= rows; row++)
        {
            for (var column = -1; column <= columns; column++)
            {
                if (row >= 0 && row < rows && column >= 0 && (column < columns || row == levelData.TargetRow))
                    continue;
                curbstone.Copy(ring.transform).At((column - (columns - 1) / 2f) * size, ((rows - 1) / 2f - row) * size)
                    .GetComponentInChildren<SpriteRenderer>()!.SortingOrder = row;
            }
        }
        return ring;
    }

    /// <summary>The car still has to be constructed and placed.</summary>
    public Car CreateCar(CarType type)
        => UnblockCarConfig.Instance!.GetCarPrefab(type)?.Copy(CarParentTransform).GetComponent<Car>()
            ?? UnblockCarBoardController.CreateAmbulance(CarParentTransform);
}
