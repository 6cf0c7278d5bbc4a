using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>A coloured piece.</summary>
public sealed class MatchableItem : Item
{
    public override bool IsMovable => true;

    protected override EffectType BreakEffect => EffectType.Red + (Type - ItemType.Red);

    /// <summary>Breaks as part of a match, which hits its neighbours.</summary>
    public void OnMatch()
    {
        if (Cell is not { } cell)
            return;
        OnBreak();
        cell.DealDamage(Type.ToDamageType());
    }

    /// <summary>The same without the burst: its picture slides into the new power-up.</summary>
    public void MergeInto(Cell origin)
    {
        var cell = Cell!;
        Collect();
        cell.DealDamage(Type.ToDamageType());
        StartRoutine(SlideTo(origin));
    }

    private IEnumerator<Wait> SlideTo(Cell origin)
    {
        using var hold = Board.Hold(HoldType.Turn);
        MoveController.Reset();
        MoveController.SetMoveStyle(MovementStyle.EaseIn);
        MoveController.MoveTo(origin.Position);
        yield return Wait.Until(() => FinishedMoving);
        ReturnToPool();
    }

    /// <summary>A match beside it does nothing. Of the power-ups, only the light ball makes it hit its neighbours.</summary>
    public override void OnDamaged(DamageParams param)
    {
        if (param.DamageType == DamageType.LightBall)
            OnMatch();
        else if (!param.DamageType.IsColorDamage())
            OnBreak();
    }
}
