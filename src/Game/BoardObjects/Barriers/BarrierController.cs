using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed class Barrier : BaseBarrier
{
    public override EntityType Type => EntityType.Barrier;

    public override int Score => Configs.BarrierScore;

    public override bool HasBonusScore() => IsHead && _controller.Length > 1;
}

public static partial class Configs
{
    public const int BarrierScore = 200;
}

/// <summary>An arm that the first hit on its post opens for good. Its length counts the post, which stays.</summary>
public sealed class BarrierController : ArmController
{
    private Barrier[] _bodies = [];

    /// <param name="length">The cells beyond the post.</param>
    public void Construct(BaseCell?[,] cells, int row, int column, Direction direction, int length)
    {
        Construct<Barrier>(cells, row, column, direction, length + 1);
        _bodies = Array.ConvertAll(GetBodyCells(length), AddBody<Barrier>);
        GetComponentInChildren<SpriteRenderer>()!.SetSprite(EntityFactory.Instance!.Barriers, direction);
        PlaceArm();
        ResetSize();
    }

    public void ResetSize() => Size = HeadSize + (Length - 1.5f) * Configs.BoardCellSize + (Direction == Direction.Up ? 0.23f : 0.4f);

    public override float OnDamaged(int damage)
    {
        if (Length < 2)
            return -1;
        SoundManager.PlaySound(SoundFactory.Barrier);
        Head.SpawnScore(0, isSmall: true);
        if (Direction == Direction.Down)
            GetComponent<SortingGroup>()!.SortingOrder += 2 - DownwardOrder;
        foreach (var body in _bodies)
            body.RemoveFromCell();
        Length = 1;
        this.PlayAction(Open(out var duration));
        return duration;
    }

    /// <summary>Only the picture. The duration ends when the arm is in.</summary>
    public ActionX Open(out float duration)
    {
        duration = GetShrinkTime() + ZoomDuration;
        return CreateOpening(GetShrinkTime());
    }
}
