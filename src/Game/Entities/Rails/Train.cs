using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A row of <see cref="Carriage"/>s on rails. Each time the matches are over it drives as far as the rails are free; at
/// their end the goal counts it, and it leaves the board.
/// </summary>
public partial class Train
{
    private const float MinIdleTime = 5;
    private const float MaxIdleTime = 10;

    private static readonly PerGame<Train?> _current = new();

    /// <summary>Those of the path, in the order in which it drives through them.</summary>
    private readonly List<Cell> _cells = [];
    private readonly List<Carriage> _carriages = [];
    private Path _path = null!;
    private int _currentCellIndex;
    private Funnel? _funnel;
    private ActionBehaviour? _idleAction;

    /// <summary>The train of the level, until it has left.</summary>
    public static Train? Current
    {
        get => _current.Value;
        set => _current.Value = value;
    }

    public Carriage Head => _carriages[0];

    public IReadOnlyList<Carriage> Carriages => _carriages;

    /// <summary>Nothing is left between it and the end of its rails.</summary>
    public bool Freed { get; private set; }

    public virtual EntityType EntityType => EntityType.Train;

    public virtual TargetType TargetType => TargetType.HelpTrain;

    protected virtual GameObject CarriageTemplate => EntityFactory.Instance!.TrainCarriage;

    protected virtual TripleSprite HeadSprites => EntityFactory.Instance!.TrainHeads;

    protected virtual TripleSprite CarriageSprites => EntityFactory.Instance!.TrainCarriages;

    protected virtual AudioClip? MoveSound => SoundFactory.Train;

    protected virtual float MoveSpeed => MainGameConfig.Instance!.TrainSpeed;

    /// <summary>A straight piece and a bend.</summary>
    protected virtual DoubleSprite RailroadHighlights => SpriteFactory.Instance!.RailroadHighlights;

    protected virtual bool HasFunnel => true;

    /// <summary>The head stands in the cell, which lies on the path; carriages that don't fit behind it wait outside.</summary>
    public virtual void Construct(int row, int column, Path path, int length)
    {
        var board = Board.Instance;
        _path = path;
        board.BrowseCells(path.Points, isLoop: false, _cells.Add);
        CreateRailroad(board, path);
        _currentCellIndex = _cells.FindIndex(cell => cell.IsAt(row, column));
        var segment = path.Segments!;
        for (var i = 0; i < Math.Max(length, 1); i++)
        {
            var carriage = CarriageTemplate.Create<Carriage>(board.transform)!;
            carriage.Construct(this, i, i == 0 ? HeadSprites : CarriageSprites, segment, (_currentCellIndex - i) * board.CellSize);
            _carriages.Add(carriage);
        }
        Head.Set(row, column);
        if (HasFunnel)
            _funnel = CreateFunnel(Head.transform, Head.Direction);
        TakeCells();
        UpdateMasks();
        CheckStatic();
    }

    public static Funnel CreateFunnel(Transform head, Direction direction) => new(head, direction);

    protected virtual void CreateRailroad(Board board, Path path)
        => EntityFactory.Instance!.TrainRailroad.Create<Railroad>(board.transform)!
            .Construct(path, board.RowCount, board.ColumnCount, board.UnscaledCellSize);

    /// <summary>The first of its kind in a level tells the board what to call.</summary>
    protected virtual void CheckStatic()
    {
        if (Entity.HasStatic(EntityType))
            return;
        Entity.AddStatic(EntityType, static () => Current = null);
        Board.Instance.SetHighlightTargets(static callback => Current!.HighlightRailroad(callback)).SetCheckTargets(TryMove);
    }

    private bool IsOnRails(Carriage carriage) => carriage.Index <= _currentCellIndex;

    /// <summary>Where the rails cross themselves, a long train may lie over a cell twice.</summary>
    private void TakeCells()
    {
        foreach (var carriage in _carriages)
        {
            if (IsOnRails(carriage) && _cells[_currentCellIndex - carriage.Index] is { HasObject: false } cell)
                carriage.AddToCell(cell);
        }
    }

    /// <summary>What is not on the rails shows only as far as it is over the board.</summary>
    private void UpdateMasks()
    {
        foreach (var carriage in _carriages)
            carriage.SetMaskEnabled(Freed || !IsOnRails(carriage));
    }

    /// <summary>The carriage that waits below the board looks over its edge, so it falls in with the others.</summary>
    public void AddLayoutObjects()
    {
        foreach (var carriage in _carriages)
        {
            if (IsOnRails(carriage) || (carriage.Index == _currentCellIndex + 1 && carriage.Direction == Direction.Up))
                Board.Instance.AddLayoutObject(carriage);
        }
    }

    public void OnPlay(bool isTutorial)
    {
        _funnel?.PlayIdleSmoke();
        _idleAction ??= Vehicle.PlayIdleAction(Head.Body, AnimationConfig.TrainIdle, MinIdleTime, MaxIdleTime);
    }
}
