/*
 * Runs a car that becomes whole when its two parts are collected and can then be collected itself.
 * OnPlay claims a door and a tire nearby by setting their Group, or SetParts links them directly.
 * OnPartCollected raises _level from 1 to 3, and until then OnDamaged refuses every hit.
 */
using Engine;

namespace Nimbril;

/// <summary>A little car that lacks a door and a tire. They lie in the eight cells around it.</summary>
public sealed class MiniCooper : TargetGroup
{
    public const float ChangeTime = 0.33f;

    private const int WholeLevel = 3;

    private Animator _animator = null!;
    private TargetPart? _door;
    private TargetPart? _tire;
    private int _level = 1;
    private bool _isTaken;

    public override EntityType Type => EntityType.MiniCooper;

    public override bool Target => true;

    public override int Score => Configs.MiniCooperScore;

    protected override void OnCreate() => _animator = GetComponentInChildren<Animator>()!;

    /// <summary>A part between two cars goes to the one that comes first in reading order.</summary>
    public override void OnPlay(bool isTutorial) => _board.Browse8Cells(Cell!, cell =>
    {
        // The first part found is kept and later cells are not asked for it again. The result
        // stays true while either part is missing.
        _door ??= Adopt(cell, EntityType.MiniCooperDoor);
        _tire ??= Adopt(cell, EntityType.MiniCooperTire);
        return _door is null || _tire is null;
    });

    private TargetPart? Adopt(Cell cell, EntityType type)
    {
        // A part that already has a group is passed over, so it cannot count for two cars.
        if (cell.GetEntity(type) is not TargetPart { Group: null } part)
            return null;
        part.Group = this;
        return part;
    }

    public void SetParts(TargetPart door, TargetPart tire) => (_door, _tire, door.Group, tire.Group) = (door, tire, this, this);

    public override float GetChangeDuration(TargetPart part) => ChangeTime;

    public override void OnPartCollected(TargetPart part)
    {
        if (_level == WholeLevel)
            return;
        _level++;
        SoundManager.PlaySound(SoundFactory.TargetDamaged);
        // Door first gives Level2, tire first gives Level2_2, and the second part leads to Level3
        // in either order.
        if (_level == WholeLevel)
            _animator.SetTrigger(Triggers.Level3);
        else if (part == _door || part == _tire)
            _animator.SetTrigger(part == _door ? Triggers.Level2 : Triggers.Level2_2);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => _level == WholeLevel && !_isTaken && damageType.IsMatchingAdjacentOrSpecialCar() ? OnCollected() : -1;

    /// <summary>It stays in its cell until it flies, and a second match must not count it again.</summary>
    public float OnCollected()
    {
        _isTaken = true;
        _animator.SetTrigger(Triggers.Collect);
        return PlayCollect(CollectTime, gameObject, () =>
        {
            SoundManager.PlaySound(SoundFactory.CollectTarget);
            OnCollectFinished(Color);
        });
    }

    /// <summary>
    /// Plays the clip alone: _isTaken stays false and nothing is counted.
    /// </summary>
    public override float InfoOnDamaged()
    {
        _animator.SetTrigger(Triggers.Collect);
        return CollectTime;
    }

    /// <summary>
    /// The level must go back to 1, since OnPartCollected ignores parts at 3. The links to door and
    /// tire stay, so the same parts can serve again.
    /// </summary>
    public override void InfoResetLevel()
    {
        _level = 1;
        _animator.SetTrigger(Triggers.Level1);
    }
}

public static partial class Configs
{
    public const int MiniCooperScore = 300;
}
