using System;

namespace MatchThree;

/// <summary>Falls and swaps like a piece, and goes off at a tap, a swap, or the hit of another power-up.</summary>
public abstract class PowerUp : Item
{
    private const int UpperPowerupLayer = 5;

    public override bool IsMovable => true;

    /// <summary>It has gone off, and ignores further hits.</summary>
    public bool IsActivated { get; private set; }

    protected override int RestingOrder => 1;
    protected abstract SoundID AppearSoundID { get; }
    protected abstract SoundID ActiveSoundID { get; }

    /// <summary>A figure has clips of its own for each way in which it can point.</summary>
    private string AnimationPrefix => Orientation == Direction.None ? "" : Orientation.IsVertical() ? "vertical_" : "horizontal_";

    public override void PlayAnimation(string name, Action? callback = null)
    {
        if (Animations.Spine && name == AnimationName.Active && callback is null)
            Animations.PlayAnimations(loop: true, $"{AnimationPrefix}Active_1", $"{AnimationPrefix}Active_2");
        else
            base.PlayAnimation(Animations.Spine ? AnimationPrefix + name : name, callback);
    }

    public override void ResetItem()
    {
        base.ResetItem();
        IsActivated = false;
    }

    public override void Init(Cell cell)
    {
        base.Init(cell);
        AppearSoundID.PlaySound();
        PlayAnimation(AnimationName.Create);
    }

    /// <summary>Sets it off where it stands. It leaves its cell at once, so it never goes off twice.</summary>
    public void Activate()
    {
        if (Cell is { } cell)
            SetOff(cell);
    }

    /// <summary>Sets one off that a combination has made, over a cell that may hold something else.</summary>
    public void ActivateAt(Cell cell)
    {
        transform.Position = cell.Position;
        SetOff(cell);
    }

    private void SetOff(Cell cell)
    {
        IsActivated = true;
        Lift();
        GoOff(cell);
    }

    /// <summary>Leaves its cell to meet another power-up over that one.</summary>
    public void Combine(Cell cell)
    {
        Lift();
        MoveController.SetTemporarySpeed(MovementConfig.CombinationSpeed);
        MoveController.MoveTo(cell.Position);
    }

    private void Lift()
    {
        RemoveFromCell();
        ResetMoveController();
        (SortingOrder, Picture.IsMasked) = (UpperPowerupLayer, false);
    }

    public override void OnDamaged(DamageParams param)
    {
        if (!IsActivated && !param.DamageType.IsColorDamage())
            Activate();
    }

    protected abstract void GoOff(Cell cell);

    protected void Finish()
    {
        Collect();
        ReturnToPool();
    }
}
