/*
 * Chooses what a pair of power-ups does and sets it going. HandleSpecialSwap sorts the pair by
 * type, gives both items back to the pool and picks a case. Two Tnts, a Tnt with a Rocket and two
 * LightBalls go through PlayAnimation, which shows the circling and then calls the action passed
 * to it. The other pairs create new power-ups and activate them over the cell at once.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>What two power-ups do together.</summary>
public sealed class CombineController(BoardManager board)
{
    /// <summary>Uses both up; they have left their cells already.</summary>
    /// <param name="swipe">The way in which the first was dragged onto the second.</param>
    public void HandleSpecialSwap(Cell cell, PowerUp item, PowerUp item1, Direction swipe)
    {
        // Sorted so that one case serves both orders of a swap. The cases rely on ItemType having
        // Tnt before Rocket and Propeller after both, since the default case takes the first as
        // the payload.
        var (first, second) = item.Type <= item1.Type ? (item.Type, item1.Type) : (item1.Type, item.Type);
        // Read before the items go back to the pool, where they may be reset. Of two rockets, the
        // dragged one gives the orientation.
        var pair = new Pair(cell, first, second, swipe, (item.ToRocket() ?? item1).Orientation);
        item.ReturnToPool();
        item1.ReturnToPool();
        switch (first, second)
        {
            case (ItemType.Tnt, ItemType.Tnt):
                DoubleTNT(pair);
                break;
            case (ItemType.Tnt, ItemType.Rocket):
                TnTRocket(pair);
                break;
            case (ItemType.Rocket, ItemType.Rocket):
                LaunchCross(cell, reach: 0);
                break;
            case (ItemType.LightBall, ItemType.LightBall):
                DoubleLightBall(pair);
                break;
            // Has to stay below the case of two LightBalls, which it would match as well.
            case (ItemType.LightBall, _) or (_, ItemType.LightBall):
                CombineLightBall(cell, first == ItemType.LightBall ? second : first);
                break;
            case (ItemType.Propeller, ItemType.Propeller):
                for (var i = 0; i < 3; i++)
                    Launch(ItemType.Propeller, cell, Direction.None);
                break;
            default:
                CombinePropeller(cell, first, pair.Rocket);
                break;
        }
    }

    private void DoubleTNT(Pair pair) => board.StartRoutine(PlayAnimation(pair, cell =>
    {
        EffectManager.CreateEffect(cell.Position, EffectType.TntCombine);
        Blast(cell, DamageType.TntCombine);
    }));

    private void TnTRocket(Pair pair) => board.StartRoutine(PlayAnimation(pair, DelayRocketTnt));

    private void DelayRocketTnt(Cell cell) => LaunchCross(cell, reach: 1);

    private void DoubleLightBall(Pair pair)
    {
        // Starts with the circling, unlike the TntCombine effect, which waits for the blast.
        EffectManager.CreateEffect(pair.Cell.Position, EffectType.LightBallCombine);
        board.StartRoutine(PlayAnimation(pair, cell => Blast(cell, DamageType.LightBallCombine)));
    }

    private void CombineLightBall(Cell cell, ItemType partner) => Create(ItemType.LightBall).TolightBall()!.ActivateCombine(cell, partner);

    private void CombinePropeller(Cell cell, ItemType payload, Direction direction)
        => Create(ItemType.Propeller).ToPropeller()!.ActivateCombine(cell, payload, direction);

    /// <summary>Sets a new power-up off over the cell.</summary>
    public void Launch(ItemType type, Cell cell, Direction direction)
    {
        var powerUp = Create(type).ToPowerUp()!;
        powerUp.SetOrientation(direction);
        powerUp.ActivateAt(cell);
    }

    private Item Create(ItemType type) => ItemManager.CreateItem(board.ItemContainerTF, type);

    private IEnumerator<Pause> PlayAnimation(Pair pair, Action<Cell> then)
    {
        // Held until the routine ends, and so during the call of "then" as well: falls stay
        // stopped while the blast strikes.
        using var hold = board.Hold(HoldType.Input | HoldType.AllFalls);
        var effect = EffectManager.CreateEffect(pair.Cell.Position, EffectType.CombineAnimation);
        effect.GetComponent<CombineAnimationController>()!.Init(pair.First, pair.Second, pair.Swipe, pair.Rocket);
        Nimbril.SoundManager.PlaySound(Config.FindSound("combine"));
        // As long as a circling clip, so the picture is taken away when the two have met in the
        // middle.
        yield return Pause.Seconds(CombineAnimationController.Duration);
        effect.ReturnToPool();
        then(pair.Cell);
    }

    private void Blast(Cell cell, DamageType damage)
    {
        SoundID.BombActive.PlaySound();
        board.PlayAnimation(AnimationName.VibrateBoard);
        cell.DealDamage(damage);
    }

    /// <summary>Rockets along the cell's row and column, and along this many more on each side.</summary>
    private void LaunchCross(Cell cell, int reach)
    {
        // A reach of 0 gives one rocket along the row and one along the column; a reach of 1 gives
        // three of each. In a corner of the board one row and one column are missing, so four of
        // the six are launched.
        for (var offset = -reach; offset <= reach; offset++)
        {
            if (board.GetCellAt(cell.Row + offset, cell.Column) is { } inColumn)
                Launch(ItemType.Rocket, inColumn, Direction.Right);
            if (board.GetCellAt(cell.Row, cell.Column + offset) is { } inRow)
                Launch(ItemType.Rocket, inRow, Direction.Up);
        }
    }

    /// <param name="Rocket">Where a rocket among the two points.</param>
    private readonly record struct Pair(Cell Cell, ItemType First, ItemType Second, Direction Swipe, Direction Rocket);
}
