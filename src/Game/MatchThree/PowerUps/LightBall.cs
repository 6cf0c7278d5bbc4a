/*
 * Aims at cells one after the other, then strikes them in a second pass. _targetType steers this:
 * a colour is struck itself, a power-up replaces the pieces of the most common colour, and None
 * strikes that colour. GoOff makes the choice and starts DelayedLoop, or FizzleOut when no cell is
 * found. Both routines report to the board and call Finish at their end.
 */
using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>Strikes every piece of one colour, or turns them into power-ups and sets those off.</summary>
public sealed class LightBall : PowerUp
{
    private const float DelayTime = 0.1f;
    private const float DelayBreak = 0.5f;
    /// <summary>
    /// Shared out over the second pass when rockets or propellers go off: with 8 cells, the wait
    /// after each is 0.05 seconds.
    /// </summary>
    private const float StrikeTime = 0.4f;
    private const float IdleTime = 1;
    private const float FadeTime = 0.2f;

    private readonly List<EffectController> _effectControllers = [];
    private ItemType _targetType;

    protected override SoundID AppearSoundID => SoundID.LightBall;
    protected override SoundID ActiveSoundID => SoundID.LightBallActive;

    public override void ResetItem()
    {
        base.ResetItem();
        // A ball that is used again would otherwise still aim at its former target.
        _targetType = ItemType.None;
    }

    /// <summary>Strikes that colour; without this call, the most common one.</summary>
    public void Activate(ItemType color)
    {
        _targetType = color;
        Activate();
    }

    /// <summary>Turns the most common colour into that power-up.</summary>
    public void ActivateCombine(Cell cell, ItemType powerUp)
    {
        _targetType = powerUp;
        ActivateAt(cell);
    }

    protected override void GoOff(Cell cell)
    {
        var (cells, kind) = _targetType.IsMatchableItem()
            ? (Board.GetAllCell().FindAll(other => other.Type == _targetType), ItemType.None)
            : (Board.GetMostPopulatedItemCells(), _targetType);
        StartRoutine(cells.Count > 0 ? DelayedLoop(cells, kind) : FizzleOut());
    }

    /// <summary>With nothing to aim at it shines for a moment, and the player needn't wait for that.</summary>
    private IEnumerator<Pause> FizzleOut()
    {
        using var hold = Board.Hold(HoldType.Turn);
        PlayAnimation(AnimationName.Active);
        yield return Pause.RealSeconds(IdleTime);
        EffectManager.CreateEffect(transform.Position, EffectType.LightBallTink);
        yield return Pause.RealSeconds(FadeTime);
        Board.OnItemMatch();
        Finish();
    }

    private IEnumerator<Pause> DelayedLoop(List<Cell> cells, ItemType kind)
    {
        // Falls are stopped because the list of cells is made once, while aiming takes 0.1 seconds
        // for each: 9 cells need 0.9 seconds, and 0.5 more pass before the strike.
        using var hold = Board.Hold(HoldType.Input | HoldType.AllFalls);
        try
        {
            PlayAnimation(AnimationName.Active);
            foreach (var cell in cells)
            {
                // Another power-up may have got there first.
                if (!cell.HasMatchable())
                    continue;
                _effectControllers.Add(Aim(cell, kind));
                yield return Pause.RealSeconds(DelayTime);
            }
            EffectManager.CreateEffect(transform.Position, EffectType.LightBallTink);
            yield return Pause.RealSeconds(DelayBreak);

            foreach (var cell in cells)
            {
                // A power-up set off earlier in this pass may have emptied the cell.
                if (cell.Item is null)
                    continue;
                ActiveSoundID.PlaySound();
                if (kind == ItemType.None)
                {
                    cell.OnDamaged(new(DamageType.LightBall));
                }
                else if (cell.PowerUp is { } powerUp)
                {
                    powerUp.Activate();
                    // Without this wait, Tnts go off in the same frame, as do the strikes on a
                    // plain colour.
                    if (kind != ItemType.Tnt)
                        yield return Pause.Seconds(StrikeTime / cells.Count);
                }
            }
        }
        finally
        {
            // Being in "finally", this also runs when the routine fails or is disposed midway, so
            // that no mark or beam stays behind.
            cells.ForEach(static cell => cell.IsTargeted = false);
            ReturnEffectToPool();
        }
        // Reached after a full run; the hold lasts until Finish has returned.
        Board.OnItemMatch();
        Finish();
    }

    private void ReturnEffectToPool()
    {
        _effectControllers.ForEach(static beam => beam.ReturnToPool());
        _effectControllers.Clear();
    }

    private EffectController Aim(Cell cell, ItemType kind)
    {
        if (kind != ItemType.None)
        {
            cell.ReturnItemToPool();
            // Drawn from Chance itself and not from Chance.Effects, since the way a rocket lies
            // decides which cells it hits.
            Board.GenerateItem(cell, kind).SetOrientation(Chance.Range(0, 2) == 0 ? Direction.Up : Direction.Right);
        }
        else if (cell.IsEmptyTop)
        {
            cell.Item!.PlayAnimation(AnimationName.Vibrate);
        }
        cell.IsTargeted = true;
        SoundID.LightBallCollect.PlaySound();
        return EffectManager.CreateEffectMiddle(transform.Position, cell.Position, EffectType.LightBall);
    }
}
