using System.Collections.Generic;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>The post of a barrier. Each hit on it or its boom draws the boom in by a cell; one more breaks the post.</summary>
public sealed class BarrierParent : Obstacle
{
    private readonly List<BarrierChild> _barrierChildren = [];
    private Routine? _retracting;

    /// <summary>The length that the level gave it.</summary>
    public int MaxLevel { get; private set; } = -1;

    /// <summary>The boom is drawing in after a hit. Further hits don't count meanwhile.</summary>
    public bool IsObstacleDestroyed => _retracting is { IsDone: false };

    protected override int RestingOrder => 3;

    public override void ResetItem()
    {
        base.ResetItem();
        ResetBarrier();
    }

    /// <summary>Forgets its boom, whose cells go back to the pool by themselves.</summary>
    public void ResetBarrier() => _barrierChildren.Clear();

    /// <param name="maxLevel">Cells of the boom; below 1, as many as there is room for.</param>
    public void Extend(Direction direction, int maxLevel)
    {
        SetOrientation(direction);
        (MaxLevel, Picture.Sprite) = (maxLevel, Config.GetSpriteBarrier(direction));
        for (var i = 1; (maxLevel < 1 || i <= maxLevel) && Board.OffSetCell(Cell!, direction, i) is { } cell; i++)
            InitChild(cell);
    }

    private void InitChild(Cell cell)
    {
        var child = Board.GenerateItem(cell, ItemType.BarrierChild).ToBarrierChild()!;
        child.Construct(this);
        _barrierChildren.Add(child);
    }

    public override void OnDamaged(DamageParams param)
    {
        if (IsObstacleDestroyed)
            return;
        SoundManager.PlaySound(Config.FindSound(_barrierChildren.Count > 0 ? "barrier" : "box"));
        if (_barrierChildren.Count > 0)
            _retracting = StartRoutine(Retract());
        else
            OnBreak();
    }

    private IEnumerator<Pause> Retract()
    {
        using var hold = Board.Hold(HoldType.Turn);
        PlayAnimation(AnimationName.ObstacleDamage);
        var first = _barrierChildren[0];
        _barrierChildren.RemoveAt(0);
        first.RetractAndDie(Cell!, SpawnDamagedEffect);
        _barrierChildren.ForEach(static child => child.Retract());
        yield return Pause.Until(() => first.FinishedMoving);
    }
}
