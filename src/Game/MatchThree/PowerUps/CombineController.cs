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
        var (first, second) = item.Type <= item1.Type ? (item.Type, item1.Type) : (item1.Type, item.Type);
        var rocket = (item is Rocket ? item : item1).Orientation;
        item.ReturnToPool();
        item1.ReturnToPool();
        switch (first, second)
        {
            case (ItemType.Tnt, ItemType.Tnt):
                Animate(() => DoubleTNT(cell));
                break;
            case (ItemType.Tnt, ItemType.Rocket):
                Animate(() => TnTRocket(cell));
                break;
            case (ItemType.Rocket, ItemType.Rocket):
                LaunchCross(cell, reach: 0);
                break;
            case (ItemType.LightBall, ItemType.LightBall):
                Animate(() => DoubleLightBall(cell));
                break;
            case (ItemType.LightBall, _) or (_, ItemType.LightBall):
                CombineLightBall(cell, first == ItemType.LightBall ? second : first);
                break;
            case (ItemType.Propeller, ItemType.Propeller):
                for (var i = 0; i < 3; i++)
                    Launch(ItemType.Propeller, cell, Direction.None);
                break;
            default:
                CombinePropeller(cell, first, rocket);
                break;
        }

        void Animate(Action then) => board.StartRoutine(PlayAnimation(cell, first, second, swipe, rocket, then));
    }

    private void DoubleTNT(Cell cell) => Blast(cell, DamageType.TntCombine, EffectType.TntCombine);

    private void TnTRocket(Cell cell) => LaunchCross(cell, reach: 1);

    private void DoubleLightBall(Cell cell) => Blast(cell, DamageType.LightBallCombine, EffectType.LightBallCombine);

    private void CombineLightBall(Cell cell, ItemType partner) => Create<LightBall>(ItemType.LightBall).ActivateCombine(cell, partner);

    private void CombinePropeller(Cell cell, ItemType payload, Direction direction)
        => Create<Propeller>(ItemType.Propeller).ActivateCombine(cell, payload, direction);

    /// <summary>Sets a new power-up off over the cell.</summary>
    public void Launch(ItemType type, Cell cell, Direction direction)
    {
        var powerUp = Create<PowerUp>(type);
        powerUp.SetOrientation(direction);
        powerUp.ActivateAt(cell);
    }

    private T Create<T>(ItemType type) where T : PowerUp => (T)ItemManager.CreateItem(board.ItemContainerTF, type);

    private IEnumerator<Wait> PlayAnimation(Cell cell, ItemType first, ItemType second, Direction swipe, Direction rocket, Action then)
    {
        using var hold = board.Hold(HoldType.Input | HoldType.AllFalls);
        var effect = EffectManager.CreateEffect(cell.Position, EffectType.CombineAnimation);
        effect.GetComponent<CombineAnimationController>()!.Init(first, second, swipe, rocket);
        Nimbril.SoundManager.PlaySound(Config.FindSound("combine"));
        yield return Wait.Seconds(CombineAnimationController.Duration);
        effect.ReturnToPool();
        then();
    }

    private void Blast(Cell cell, DamageType damage, EffectType effect)
    {
        SoundID.BombActive.PlaySound();
        board.PlayAnimation(AnimationName.VibrateBoard);
        EffectManager.CreateEffect(cell.Position, effect);
        cell.DealDamage(damage);
    }

    /// <summary>Rockets along the cell's row and column, and along so many more on each side.</summary>
    private void LaunchCross(Cell cell, int reach)
    {
        for (var offset = -reach; offset <= reach; offset++)
        {
            if (board.GetCellAt(cell.Row + offset, cell.Column) is { } inColumn)
                Launch(ItemType.Rocket, inColumn, Direction.Right);
            if (board.GetCellAt(cell.Row, cell.Column + offset) is { } inRow)
                Launch(ItemType.Rocket, inRow, Direction.Up);
        }
    }
}
