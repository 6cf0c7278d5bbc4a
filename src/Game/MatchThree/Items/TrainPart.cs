using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>The head of the train or a carriage. No hit harms it.</summary>
public abstract class TrainPart : Obstacle
{
    protected override int RestingOrder => 3;

    protected abstract Sprite? GetSprite(Direction direction);

    public override void SetOrientation(Direction direction)
    {
        base.SetOrientation(direction);
        (Picture.Sprite, Picture.FlipX) = (GetSprite(direction), direction == Direction.Left);
    }

    public void DriveTo(Cell cell)
    {
        SetOrientation(Cell!.GetDirTo(cell));
        MoveController.SetTemporarySpeed(MovementConfig.TrainSpeed);
        MoveTo(cell, MovementStyle.Linear);
    }

    /// <summary>It is collected when it gets there.</summary>
    public void DriveOff(Direction direction, Vector3 exit)
    {
        RemoveFromCell();
        SetOrientation(direction);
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
    private const int CarriageCount = 2;

    private readonly List<TrainChild> _trainChildren = [];

    /// <summary>The carriages, in the order in which they joined.</summary>
    public IReadOnlyList<TrainChild> TrainChild => _trainChildren;

    /// <summary>How many are still to join.</summary>
    public int Level => CarriageCount - _trainChildren.Count;

    public override void ResetItem()
    {
        base.ResetItem();
        ResetTrain();
    }

    public void ResetTrain() => _trainChildren.Clear();

    public TrainChild InitChild(Cell cell)
    {
        _trainChildren.Add(Board.GenerateItem(cell, ItemType.TrainChild).ToTrainChild()!);
        return _trainChildren[^1];
    }

    public override void SetOrientation(Direction direction)
    {
        base.SetOrientation(direction);
        SetPosContainer();
    }

    /// <summary>Takes the cell at once, and drives there along the given way. Without one it only tells the board so.</summary>
    public void SwapFollowWaypoint(Cell cell, List<Vector3> waypoints)
    {
        if (waypoints.Count == 0)
        {
            Board.IsTrainChecked = true;
            return;
        }
        cell.AddItem(this);
        MoveController.MoveTo(waypoints, () => SetOrientation(cell.BotItem?.Orientation ?? Orientation));
        Board.CycleFall(0);
    }

    /// <summary>The chimney is at the front of the engine.</summary>
    private void SetPosContainer()
    {
        var (rows, columns) = Orientation.ToStep();
        Picture.transform.GetChild(0).LocalPosition = new Vector3(columns, -rows, 0) * Config.CellWidth / 4;
    }

    protected override Sprite? GetSprite(Direction direction) => Config.GetSpriteTrain(direction);
}

public sealed class TrainChild : TrainPart
{
    protected override Sprite? GetSprite(Direction direction) => Config.GetSpriteTrainChild(direction);
}
