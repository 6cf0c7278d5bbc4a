/*
 * Takes one pumpkin from hanging on its tree to being collected. The state is in _freedDamageId:
 * -1 while it hangs, then the id of the hit that freed it. A hanging pumpkin passes the hit of a
 * special car on to its tree, which answers through OnFreed.
 */
using Engine;

namespace Nimbril;

/// <summary>Hangs on a vine. Once it is free, a later hit than the one that freed it collects it.</summary>
public sealed class Pumpkin : Entity
{
    /// <summary>
    /// Must differ from every real damage id, or a freed pumpkin would still pass for a hanging
    /// one.
    /// </summary>
    private const int Attached = -1;

    private SpriteRenderer _pumpkinRenderer = null!;
    private PumpkinTree _pumpkinTree = null!;

    /// <summary>Its place on the vine; 1 is next to the root.</summary>
    private int _id;
    private int _freedDamageId = Attached;
    private bool _isCollected;

    public override EntityType Type => EntityType.Pumpkin;

    public override bool WantsHit => _freedDamageId != Attached;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => _freedDamageId == Attached;

    public override int Score => Configs.PumpkinScore;

    protected override void OnCreate() => _pumpkinRenderer = GetComponentInChildren<SpriteRenderer>()!;

    public void Construct(PumpkinTree pumpkinTree, int id, Direction direction, bool isInfo)
    {
        (_pumpkinTree, _id, InfoOnly) = (pumpkinTree, id, isInfo);
        _pumpkinRenderer.FlipX = direction == Direction.Left;
        InfoReset();
    }

    public override bool CanHighlightJump() => true;

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        // The vine is cut at this pumpkin: with length 5 and place 3, 5 - 3 + 1 = 3 are freed,
        // namely 5, 4 and 3, and 2 stay.
        if (_freedDamageId == Attached)
            return damageType.IsSpecialCar() ? _pumpkinTree.OnDamaged(_pumpkinTree.Length - _id + 1) : -1;
        // The hit that freed it may reach it again under the same id, and must not collect it at
        // once.
        return damageType.IsMatchingAdjacentOrSpecialCar() && _freedDamageId != DamageInfo.DamageId ? OnCollected() : -1;
    }

    public void OnFreed(int damageId)
    {
        _freedDamageId = damageId;
        _pumpkinRenderer.Sprite = EntityFactory.Instance!.GetPumpkin(isAttached: false);
        HighlightJump(_pumpkinRenderer.gameObject);
    }

    public float OnCollected()
    {
        // A further hit during the flight gets -1, so the pumpkin is counted only once.
        if (_isCollected)
            return -1;
        _isCollected = true;
        return PlayCollect(GetCollectDelayTime(), gameObject, () =>
        {
            SoundManager.PlaySound(SoundFactory.CollectTarget);
            OnCollectFinished(Color);
        });
    }

    public void InfoReset()
    {
        _freedDamageId = Attached;
        _pumpkinRenderer.Sprite = EntityFactory.Instance!.GetPumpkin(isAttached: true);
    }
}

public static partial class Configs
{
    public const int PumpkinScore = 100;
}
