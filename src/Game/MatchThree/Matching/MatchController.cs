using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.MiniGames;

namespace MatchThree;

/// <summary>Turns the finger's presses and drags into swaps.</summary>
public sealed partial class MatchController(BoardManager board) : ITouchListener
{
    /// <summary>An exact diagonal counts as upright. Its two parts may differ by so much.</summary>
    private const float Rounding = 0.001f;

    private Item? _preItem;
    private Vector3 _prePos;
    private EffectController? _tapEffect;

    /// <summary>What is left of the two pieces of the last swap, the dragged one first.</summary>
    private readonly List<Item> _swapped = [];

    /// <summary>How many rounds of matches the last move has made; each sounds a note higher.</summary>
    private int _chain;

    /// <summary>The finger is down on a power-up, and hasn't swapped it.</summary>
    public bool SpecialActive => _preItem is PowerUp { Cell: not null };

    public void Reset()
    {
        (_preItem, _tapEffect, _chain) = (null, null, 0);
        _swapped.Clear();
    }

    public bool OnTouchPressed(Vector3 pos)
    {
        Deselect();
        if (board.AcceptsInput && board.GetCellIndices(pos, out var row, out var column)
            && board.GetCellAt(row, column) is { Item: { IsMovable: true } item } cell)
        {
            (_preItem, _prePos) = (item, pos);
            // Under ice only a power-up does anything, and that at a tap.
            if (cell.TopItem is null)
                _tapEffect = EffectManager.CreateEffectChild(item.transform, EffectType.Tap);
        }
        return true;
    }

    public bool OnTouchMoved(Vector3 pos)
    {
        var drag = pos - _prePos;
        var (across, upright) = (Math.Abs(drag.X), Math.Abs(drag.Y));
        var direction = Math.Max(across, upright) <= Config.DragThreshold ? Direction.None
            : upright > across - Rounding ? drag.Y > 0 ? Direction.Up : Direction.Down
            : drag.X > 0 ? Direction.Right : Direction.Left;
        if (board.AcceptsInput && CheckForMovement(direction))
        {
            // One drag makes one swap.
            Deselect();
            MainGameEventID.SwipeItem.BroadcastEvent(direction);
        }
        return true;
    }

    /// <summary>A tap on a power-up sets it off.</summary>
    public void OnTouchReleased(Vector3 pos)
    {
        var tapped = SpecialActive ? _preItem!.ToPowerUp() : null;
        Deselect();
        if (tapped is not null && board.AcceptsInput)
        {
            _chain = 0;
            tapped.Activate();
            BoardcastmoveEvent();
        }
    }

    /// <summary>The pool may hand the item out again while the finger is still down.</summary>
    internal void Forget(Item item)
    {
        _swapped.Remove(item);
        if (item == _preItem)
            Deselect();
    }

    private void Deselect()
    {
        _tapEffect?.ReturnToPool();
        (_preItem, _tapEffect) = (null, null);
    }

    private bool CheckForMovement(Direction direction)
    {
        if (_preItem?.Cell is not { } origin || board.OffSetCell(origin, direction) is not { } target
            || !CanSwap(origin) || !CanSwap(target))
            return false;
        _chain = 0;
        SoundManager.PlaySound(Config.FindSound("swap"));
        board.StartRoutine(origin.PowerUp is null || target.PowerUp is null ? Swap(origin, target) : Combine(origin, target));
        return true;
    }

    private static bool CanSwap(Cell cell) => cell is { Excluded: false, TopItem: null, Item: { IsMovable: true, IsFalling: false } };

    private IEnumerator<Pause> Combine(Cell origin, Cell target)
    {
        using var hold = board.Hold(HoldType.Input | HoldType.AllFalls);
        var (dragged, other) = (origin.PowerUp!, target.PowerUp!);
        dragged.Combine(target);
        other.Combine(target);
        yield return Pause.Until(() => dragged.FinishedMoving);
        board.CombineController.HandleSpecialSwap(target, dragged, other, origin.GetDirTo(target));
        BoardcastmoveEvent();
    }

    private IEnumerator<Pause> Swap(Cell origin, Cell target)
    {
        using var hold = board.Hold(HoldType.Input);
        var (dragged, other) = (origin.Item!, target.Item!);
        var color = dragged is PowerUp ? other.Type : dragged.Type;
        var powerUpCell = dragged is PowerUp ? target : other is PowerUp ? origin : null;
        var hasArrived = Pause.Until(() => dragged.FinishedMoving && other.FinishedMoving);
        _swapped.Clear();
        _swapped.AddRange([dragged, other]);
        origin.IsSwapping = target.IsSwapping = true;
        try
        {
            dragged.Swap(other.Cell!);
            if (powerUpCell is not null)
                yield return Pause.Seconds(MovementConfig.SpecialRemoveDelay);
            yield return hasArrived;

            // Taken before the match, which may put a new power-up beside it. A blast may have set it off meanwhile.
            var powerUp = powerUpCell?.PowerUp;
            var matches = CheckForMatch(ofSwap: true);
            if (powerUpCell is not null || matches.Count > 0)
            {
                RemoveMarkedItem(matches);
                RemoveSpecial(powerUp, color);
                BoardcastmoveEvent();
                yield break;
            }

            yield return Pause.Seconds(MovementConfig.ItemReturnDelay);
            if (dragged.Cell != target || other.Cell != origin)
                yield break;
            SoundManager.PlaySound(Config.FindSound("swap-back"));
            dragged.Swap(other.Cell!);
            yield return hasArrived;
        }
        finally
        {
            origin.IsSwapping = target.IsSwapping = false;
        }
    }

    private static void RemoveSpecial(PowerUp? powerUp, ItemType color)
    {
        if (powerUp?.TolightBall() is { } ball)
            ball.Activate(color);
        else
            powerUp?.Activate();
    }

    private static void BoardcastmoveEvent() => MainGameEventID.ItemMove.BroadcastEvent();
}
