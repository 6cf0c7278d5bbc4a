using System;

namespace MatchThree;

/// <summary>One cell of a barrier's boom.</summary>
public sealed class BarrierChild : Obstacle
{
    private BarrierParent _barrier = null!;

    protected override int RestingOrder => 1;

    public void Construct(BarrierParent barrier)
    {
        _barrier = barrier;
        Picture.Sprite = Config.GetSpriteBarrierChild(barrier.Orientation);
        Picture.transform.LocalAngle = barrier.Orientation.IsVertical() ? 90 : 0;
    }

    public override void OnDamaged(DamageParams param) => _barrier.OnDamaged(param);

    public void Retract()
    {
        MoveController.SetTemporarySpeed(MovementConfig.TrainSpeed);
        MoveTo(Board.OffSetCell(Cell!, _barrier.Orientation.Inverse())!, MovementStyle.Linear);
    }

    /// <summary>Slides into the post, and is collected there.</summary>
    public void RetractAndDie(Cell post, Action callback)
    {
        RemoveFromCell();
        MoveController.SetTemporarySpeed(MovementConfig.TrainSpeed);
        MoveController.MoveTo(post.Position, () =>
        {
            Collect();
            ReturnToPool();
            callback();
        });
    }
}
