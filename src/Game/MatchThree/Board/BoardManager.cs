using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.MiniGames;

namespace MatchThree;

/// <summary>The board: builds a level, and fills it again for a replay.</summary>
public sealed partial class BoardManager : BoardBehaviour
{
    private const float KerbWidth = 0.12f;

    private readonly TouchController _touchController = new() { IsSteady = true };
    private FallController[] _fallControllers = [];
    private IAnimationController _animationController = null!;
    private Transform _itemMask = null!;
    private Transform _meshContainer = null!;
    private LevelData _currentLevelConfig = null!;
    private Rect _playArea;

    public static BoardManager Instance => GameManager.Instance!.Board;

    /// <summary>By row and column, holes included.</summary>
    public Cell[,] Cells { get; private set; } = new Cell[0, 0];

    /// <summary>The train's way, from its start.</summary>
    public List<Cell> RailCells { get; } = [];

    public Transform ItemContainerTF { get; private set; } = null!;
    public MatchController MatchController { get; private set; } = null!;
    public CombineController CombineController { get; private set; } = null!;
    public ShuffleController ShuffleController { get; private set; } = null!;

    /// <summary>Null without rails, and once the train has left.</summary>
    public TrainController? TrainController { get; set; }

    /// <summary>The train was sent along a way, and had none.</summary>
    public bool IsTrainChecked { get; set; }

    /// <summary>False until the entry animation has ended.</summary>
    public bool IsReady { get; private set; }

    internal void Build(Rect playArea)
    {
        _playArea = playArea;
        var body = gameObject.Child("body");
        _itemMask = body.Child("Mask").With<SpriteMask>(static mask => mask.Sprite = Config.GetSprite("mask")).transform;
        (_meshContainer, ItemContainerTF) = (body.Child("Floor").transform, body.Child("Items").transform);
        gameObject.With<Animator>(static animator => animator.Clips.AddRange(Clips.Board));
        _animationController = AnimationController.Create(gameObject);
        (CombineController, ShuffleController) = (new CombineController(this), new ShuffleController(this));
        _touchController.Listener = MatchController = new MatchController(this);
    }

    public void Construct(LevelData levelConfig)
    {
        Clear();
        _currentLevelConfig = levelConfig;
        Construct(levelConfig.RowCount, levelConfig.ColumnCount, Config.CellWidth, Config.CellHeight, _playArea);
        WideArea.Show(gameObject, new Vector2(BoardWidth + 2 * KerbWidth, BoardHeight + 2 * KerbWidth));
        // The drawing of the mask is one unit wide and high.
        _itemMask.LocalScale = new Vector3(Config.CellWidth * ColumnCount, Config.CellHeight * RowCount, 1);

        Cells = new Cell[RowCount, ColumnCount];
        _fallControllers = new FallController[ColumnCount];
        for (var column = 0; column < ColumnCount; column++)
        {
            _fallControllers[column] = new FallController(this, column);
            for (var row = 0; row < RowCount; row++)
            {
                Cells[row, column] = new Cell(row, column, this);
                Cells[row, column].SetData(levelConfig.FindCellData(row, column));
            }
        }
        RailCells.Clear();
        levelConfig.PathData.Rails.ForEach(rail => RailCells.Add(Cells[rail.Row, rail.Col]));

        DestroyMesh();
        ConstructMesh();
        OnLevelLoaded();
    }

    /// <summary>The same level with new random pieces.</summary>
    public void ReloadItem()
    {
        Clear();
        OnLevelLoaded();
    }

    /// <summary>Ends whatever is under way, flights too, and takes everything off the board.</summary>
    private void Clear()
    {
        OnNotReady();
        StopRoutines();
        MatchController.Reset();
        ItemManager.RemoveAll();
        EffectManager.RemoveAll();
        foreach (var column in _fallControllers)
            column.ClearPool();
        ResetCycle();
        _simpleCell = null;
        // Things are put in place by world positions, so the board must stand still.
        PlayAnimation(AnimationName.BoardIdle);
    }

    private void OnLevelLoaded()
    {
        GenerateRandomBoardItem();
        _animationController.PlayAnimation(AnimationName.BoardEntry, OnBoardReady);
    }

    public void PlayAnimation(string animName) => _animationController.PlayAnimation(animName);

    private void GenerateRandomBoardItem()
    {
        var level = _currentLevelConfig;
        foreach (var data in level.CellDatas)
        {
            if (data.MidItemType != ItemType.None)
                GenerateItem(Cells[data.Row, data.Col], data.MidItemType);
        }
        foreach (var data in level.BarData)
            GenerateItem(Cells[data.Row, data.Col], ItemType.Barrier).ToBarrierParent()!.Extend(data.Orientation, data.Len);
        GenerateTrain();

        foreach (var cell in GetAllCell())
        {
            if (cell.Item is null)
                GenerateItem(cell, ChooseStartColor(cell));
        }
        foreach (var data in level.CellDatas)
        {
            if (data.TopItemType != ItemType.None)
                GenerateItem(Cells[data.Row, data.Col], data.TopItemType);
        }
    }

    private void GenerateTrain()
    {
        foreach (var data in _currentLevelConfig.PathData.Rails)
            GenerateItem(Cells[data.Row, data.Col], data.ItemType).SetOrientation(data.Orientation);
        TrainController = RailCells.Count > 0 ? new TrainController(this) : null;
    }

    /// <summary>Makes no line or square with what is to its left and above it.</summary>
    private ItemType ChooseStartColor(Cell cell)
    {
        var (left, up) = (Cells.GetLeft(cell).GetTypeSafe(), Cells.GetUp(cell).GetTypeSafe());
        var isSquare = left == up && Cells.GetCellAt(cell.Row - 1, cell.Column - 1)?.Type == up;
        return ItemManager.RandomMatchableType(
            isSquare || left == Cells.GetLeft(cell, 2).GetTypeSafe() ? left : ItemType.None,
            up == Cells.GetUp(cell, 2).GetTypeSafe() ? up : ItemType.None);
    }

    public Item GenerateItem(Cell cell, ItemType type)
    {
        var item = ItemManager.CreateItem(ItemContainerTF, type);
        item.Init(cell);
        return item;
    }

    /// <summary>Puts the item in the place of a random piece. Null when there is none.</summary>
    public Item? SpawnDebugItem(ItemType type)
    {
        if (GetRandomMatchableCells(1) is not [var cell])
            return null;
        cell.ReturnItemToPool();
        return GenerateItem(cell, type);
    }
}
