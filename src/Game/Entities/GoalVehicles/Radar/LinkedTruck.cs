using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A goal vehicle that is linked with others of its kind which stand in a line across their way. They move only when the
/// matches are over, and only as far as all of them can.
/// </summary>
public abstract class LinkedTruck : GoalVehicle
{
    internal const float SoundStep = 0.5f;

    private const float SignalTime = 2;

    private ActionBehaviour? _radarIdleAction;
    private int _moveCellCount;

    /// <summary>The neighbour in its group that stands above it or to its left.</summary>
    protected LinkedTruck? Prev { get; private set; }

    protected LinkedTruck? Next { get; private set; }

    public bool HasLink => Prev is not null || Next is not null;

    public bool First => Prev is null;

    /// <summary>The most trucks of one group.</summary>
    protected abstract int GroupSize { get; }

    /// <summary>The least and the most seconds between the signals of a group that stands.</summary>
    protected abstract (float Min, float Max) SignalPause { get; }

    public override bool TryMoveEnabled => false;

    public override bool CanBeRedirected() => false;

    public void Construct(Direction direction, bool isInfo)
    {
        InfoOnly = isInfo;
        SetDirection(direction);
        if (isInfo || HasStatic(Type))
            return;
        AddStatic(Type, null);
        var type = Type;
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () => LinkAll(type));
        _board.SetCheckTargets(_board.CreateMoveController(vehicle => vehicle.Type == type).TryMove);
    }

    private static void LinkAll(EntityType type)
    {
        foreach (var entity in _board.GetEntities(type))
        {
            if (entity is LinkedTruck { HasLink: false } first)
                first.LinkGroup();
        }
    }

    private void LinkGroup()
    {
        var (last, count) = (this, 1);
        _board.BrowseCells(Cell!, _direction.IsHorizontal() ? Direction.Down : Direction.Right, cell =>
        {
            if (cell?.Object is LinkedTruck { HasLink: false } other && other.Type == Type && other._direction == _direction)
            {
                last.Link(other);
                (last, count) = (other, count + 1);
            }
            return count < GroupSize;
        });
    }

    /// <summary>The other one becomes the next of this one.</summary>
    public void Link(LinkedTruck other)
    {
        (Next, other.Prev) = (other, this);
        OnLinked();
    }

    protected abstract void OnLinked();

    /// <summary>The others go on without it.</summary>
    public void Unlink()
    {
        Prev?.UnlinkNext();
        UnlinkNext();
    }

    private void UnlinkNext()
    {
        StopRadar();
        if (Next is null)
            return;
        Next.StopRadar();
        OnUnlinked();
        Next.Prev = null;
        Next = null;
    }

    /// <summary>Just before it loses its next one.</summary>
    protected abstract void OnUnlinked();

    // The signal.

    public abstract void PlayRadar(int repeat);

    public abstract void StopRadar();

    public override void OnPlay(bool isTutorial)
    {
        base.OnPlay(isTutorial);
        if (isTutorial)
            return;
        OnActive();
        PlayRadar(1);
    }

    public override void OnTutorialFinished() => OnActive();

    public void OnActive()
    {
        StartIdle();
        if (!First || Next is null)
            return;
        _radarIdleAction ??= this.PlayAction(Repeat.Create(Sequence.Create(
            Delay.Create(SignalPause.Min, SignalPause.Max),
            CallFunc.Create(PlayIdleSignal),
            Delay.Create(SignalTime)))).SetFinishType(FinishType.None);
    }

    private void PlayIdleSignal()
    {
        PlayRadar(RadarTruck.RadarIdleRepeat);
        Next?.PlayRadar(RadarTruck.RadarIdleRepeat);
    }

    // Moving together.

    public override void CheckForMove()
    {
        _moveCellCount = 0;
        for (var cell = _board.GetNeighbourCell(Cell!, _direction); cell is not null && !IsBlockedByCell(cell); _moveCellCount++)
            cell = _board.GetNeighbourCell(cell, _direction);
    }

    /// <summary>One that is held, as on a teleporter, holds its group.</summary>
    private int MoveCellCount => MoveEnabled ? _moveCellCount : 0;

    private int PrevMoveCellCount => Math.Min(MoveCellCount, Prev?.PrevMoveCellCount ?? int.MaxValue);

    private int NextMoveCellCount => Math.Min(MoveCellCount, Next?.NextMoveCellCount ?? int.MaxValue);

    public override bool CanMoveToCell(Cell cell) => !HasLink || Cell!.GetDistance(cell) <= Math.Min(PrevMoveCellCount, NextMoveCellCount);

    public override void OnStartMove()
    {
        base.OnStartMove();
        InfoOnStartMove();
        Next?.StopRadar();
    }

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        InfoOnMoveFinished();
        base.OnMoveFinished(moveBlocker, callback);
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        _radarIdleAction?.Stop();
        Unlink();
        base.OnExit(cell, callback);
    }

    public override void InfoOnStart() => OnActive();

    public override void InfoOnStartMove()
    {
        _radarIdleAction?.Stop();
        StopRadar();
    }

    public override void InfoOnMoveFinished()
    {
        _radarIdleAction?.Replay();
        PlayRadar(1);
    }

    /// <summary>It is drawn in the order of the object that holds it.</summary>
    internal static EffectTwinsCar AddLightning(GameObject holder, Transform start, Transform end)
    {
        var lightning = holder.Child("Lightning").AddComponent<EffectTwinsCar>();
        lightning.SetTwinsPoint(start, end);
        var line = lightning.LineRenderer;
        (line.StartColor, line.EndColor, line.StartWidth, line.EndWidth) = (EffectPaints.Gold, EffectPaints.Orange, 0.07f, 0.07f);
        return lightning;
    }
}
