using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>From a level's record to cells and entities.</content>
public sealed partial class Board
{
    /// <summary>With no more room than this at the sides, hands point from the other side.</summary>
    private const float MinHandRoom = 0.9f;

    private const float KerbWidth = 0.15f;

    private readonly string[] _entities = new string[LevelData.MaxEntities];
    private LevelData? _levelData;
    private GoalRules? _goalRules;

    /// <summary>The edges of the band of the screen in which the board stands.</summary>
    public Transform TopPoint { get; set; } = null!;

    public Transform BottomPoint { get; set; } = null!;

    internal bool IsLoading => _levelData is not null;

    /// <summary>Loads the level and lays it out; calls back when the play may begin.</summary>
    public void Load(LevelData levelData, int variant, Callback? callback)
    {
        _levelData = levelData;
        _targetType = levelData.TargetType;
        _mainGame = MainGame.Instance;
        _mainGame.AddTapListener(this, TapPriority.Board);
        var policy = _mainGame.GameController;
        _goalRules = GoalRules.Create(_targetType);
        _goalRules?.Init(levelData.TargetCount);
        InitColors(levelData, policy);
        Place(levelData, policy);
        ApplyVariant(levelData, variant);
        CreateCells(levelData.Cells);
        CreateEntities(levelData.Cells);
        CheckDeployers();
        if (!policy.RemoveColorEnabled)
            _removeColorEnabled = false;
        InitIdleDeployers();
        MainGameEvent.Broadcast(MainGameEventID.BoardLoaded);
        Construct(_mainGame.BoardBackgroundLevel);
        AddBackgroundDecors(EventAssetBundle.BoardBackgroundDecorPrefab, EventAssetBundle.BoardBackgroundDecors ?? []);
        if (EventAssetBundle.CurbstonePrefab is null)
            AddFlowerBed(EventAssetBundle.FlowerTop);
        (_levelData, _isDirtyProcess) = (null, false);

        _carMoveController.Construct(_cells, static vehicle => vehicle.TryMoveEnabled, isCheckForMove: false);
        if (!_removeColorEnabled)
            AcceptColorsOnBoard();
        Layout(callback);
    }

    /// <summary>In the middle of its band, as large as a full board fits; never larger than it is by itself.</summary>
    private void Place(LevelData levelData, GameController policy)
    {
        (_rows, _columns) = (levelData.Cells.GetLength(0), levelData.Cells.GetLength(1));
        var bandHeight = Math.Abs(TopPoint.Position.Y - BottomPoint.Position.Y);
        var fitting = Math.Min(
            (Context.CameraWidth - 2 * MainGameConfig.Instance!.BoardHorizontalPadding) / Configs.BoardMaxColumn,
            bandHeight / Configs.BoardMaxRow);
        if (fitting < _cellSize)
        {
            var scale = fitting / _cellSize;
            transform.LocalScale = new Vector3(scale, scale, 1);
            _mainGame.EffectParent.LocalScale = new Vector3(scale, scale, 1);
            _cellSize = fitting;
        }
        (_width, _height) = (_cellSize * _columns, _cellSize * _rows);
        transform.Position = new Vector3(policy.BoardOffset.X, BottomPoint.Position.Y + bandHeight / 2 + policy.BoardOffset.Y, 0);
        WideArea.Show(gameObject, GetWideView(policy.LeastWideCells));
    }

    /// <summary>What a wide window has room for, so that the cars are as large in each level.</summary>
    internal Vector2 GetWideView(int leastCells)
        => Vector2.Max(new Vector2(_width, _height), new Vector2(leastCells * _cellSize)) + new Vector2(2 * KerbWidth);

    /// <summary>After some losses a level stands easier: with other cars in some of its cells.</summary>
    private void ApplyVariant(LevelData levelData, int variant)
    {
        if (variant <= 0 || levelData.VariantDatas is not { Count: > 0 } variants)
            return;
        foreach (var item in variants[Math.Min(variant, variants.Count) - 1].ItemDatas)
        {
            ref var cell = ref levelData.Cells[item.Row, item.Column];
            var car = LevelData.Serialize(EntityType.Car, item.Color, item.Direction);
            var count = LevelData.SplitEntities(cell, _entities);
            var index = 0;
            while (index < count && !IsCar(_entities[index]))
                index++;
            if (index == _entities.Length)
                continue;
            _entities[index] = car;
            cell = LevelData.JoinEntities(_entities, Math.Max(count, index + 1));
        }
    }

    private static bool IsCar(string token)
        => token == Car.StringId || token.StartsWith(Car.StringId + LevelData.ParamSeparator, StringComparison.Ordinal);

    private void CreateCells(string?[,] cells)
    {
        _cells = new Cell?[_rows, _columns];
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                if (cells[row, column] != LevelData.NullCell)
                    _cells[row, column] = new Cell(this, row * _columns + column, row, column, GetCellPosition(row, column));
            }
        }
    }

    private void CreateEntities(string?[,] cells)
    {
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                if (LevelData.IsNullOrEmptyCell(cells[row, column]))
                    continue;
                var count = LevelData.SplitEntities(cells[row, column], _entities);
                for (var i = 0; i < count; i++)
                    CreateLevelEntity(row, column, _entities[i]);
            }
        }
    }

    /// <summary>A car sent in under a cover would match but never go, as the cover keeps the match from it.</summary>
    private void CheckDeployers()
    {
        if (_deployers.Find(static deployer => deployer.Cell is { HasCover: true, HasObject: false }) is { } covered)
            throw new FormatException($"The deployer in row {covered.Row}, column {covered.Column} lies under a cover.");
    }

    private void CreateLevelEntity(int row, int column, string token)
    {
        try
        {
            CreateEntity(row, column, token);
        }
        catch (Exception fault)
        {
            throw new FormatException($"\"{token}\" can't be built in row {row}, column {column}.", fault);
        }
    }
}
