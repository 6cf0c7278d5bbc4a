using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>The head of the train or a carriage. No hit harms it.</summary>
public abstract class TrainPart : Obstacle
{
    public override Direction Orientation
    {
        get => base.Orientation;
        set => (base.Orientation, Picture.Sprite, Picture.FlipX) = (value, GetSprite(value), value == Direction.Left);
    }

    protected override int RestingOrder => 3;

    protected abstract Sprite? GetSprite(Direction direction);

    public void DriveTo(Cell cell)
    {
        Orientation = Cell!.GetDirTo(cell);
        MoveController.SetTemporarySpeed(MovementConfig.TrainSpeed);
        MoveTo(cell, MovementStyle.Linear);
    }

    /// <summary>It is collected when it gets there.</summary>
    public void DriveOff(Direction direction, Vector3 exit)
    {
        RemoveFromCell();
        Orientation = direction;
        MoveController.SetTemporarySpeed(MovementConfig.TrainSpeed);
        MoveController.MoveTo(exit, () =>
        {
            Collect();
            ReturnToPool();
        });
    }
}

public sealed class Train : TrainPart
{
    protected override Sprite? GetSprite(Direction direction) => Config.GetSpriteTrain(direction);
}

public sealed class TrainChild : TrainPart
{
    protected override Sprite? GetSprite(Direction direction) => Config.GetSpriteTrainChild(direction);
}
