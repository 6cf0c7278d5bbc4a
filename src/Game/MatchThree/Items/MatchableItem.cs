using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>A coloured piece.</summary>
public sealed class MatchableItem : Item
{
    public override bool IsMovable => true;

    /// <summary>The search has found it in a pattern.</summary>
    public bool IsMarkedForRemove { get; private set; }

    protected override EffectType BreakEffect => EffectType.Red + (Type - ItemType.Red);

    public override void Init(Cell cell)
    {
        MarkForRemove(false);
        if (cell.IsEmpty)
            base.Init(cell);
        else
            Log.Warning("cell is not empty");
    }

    public void MarkForRemove(bool isMarked) => IsMarkedForRemove = isMarked;

    public static string GetFade(ItemType color) => color switch
    {
        ItemType.Red => AnimationName.FadeRed,
        ItemType.Green => AnimationName.FadeGreen,
        ItemType.Blue => AnimationName.FadeBlue,
        ItemType.Yellow => AnimationName.FadeYellow,
        ItemType.Purple => AnimationName.FadePurple,
        _ => AnimationName.NoAnim,
    };

    public void PlayFade(ItemType color) => PlayAnimation(GetFade(color));

    protected override void PlaySlide(Direction direction) => PlayFade(Type);

    /// <summary>Belongs to the cell only when it has got there.</summary>
    public void MoveThenInit(Cell cell) => MoveController.MoveTo(cell.Position, () => cell.AddItem(this));

    public void MoveAndDisappear(Cell cell) => MoveController.MoveTo(cell.Position, HideCosmeticObj);

    /// <summary>Breaks as part of a match, which hits its neighbours.</summary>
    public void OnMatch()
    {
        if (Cell is not { } cell)
            return;
        OnBreak();
        cell.DealDamage(Type.ToDamageType());
    }

    /// <summary>The same without the burst: its picture slides into the new power-up.</summary>
    public void OnMatchNoFX(Cell origin)
    {
        var cell = Cell!;
        Collect();
        cell.DealDamage(Type.ToDamageType());
        StartRoutine(SlideTo(origin));
    }

    private IEnumerator<Pause> SlideTo(Cell origin)
    {
        using var hold = Board.Hold(HoldType.Turn);
        ResetMoveController();
        MoveController.SetMoveStyle(MovementStyle.EaseIn);
        MoveAndDisappear(origin);
        yield return Pause.Until(() => FinishedMoving);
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
