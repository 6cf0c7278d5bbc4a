/*
 * Hides the contents of one cell under a box with up to two visible chains, and gives them back
 * when the box falls. Construct sets colour and level, then Activate hides what the cell holds and
 * keeps the controller that UnHide needs. Hits come through Obstacle.OnDamaged: a match of the
 * box's colour takes one level, a special car takes them all. How the box fell decides whether the
 * contents show at once or after a delay. In a demonstration the box is only switched off, so that
 * InfoReset can bring it back.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A chained box over a cell. It keeps every damage from what it hides, which comes back when matches of its colour have
/// broken the box.
/// </summary>
public sealed class Container : Obstacle
{
    public const float DamagedTime = 0.5f;

    /// <summary>The box is still bursting then.</summary>
    public const float ShowCarDelay = 0.375f;

    private SpriteRenderer _containerRenderer = null!;
    private GameObject _chain1 = null!;
    private GameObject _chain2 = null!;
    /// <summary>
    /// Null until Activate has run on a box with a cell; UnHide then does nothing.
    /// </summary>
    private EntityHideController? _hideController;
    private ActionBehaviour? _damagedAction;

    public override EntityType Type => EntityType.Container;

    public override int Score => Configs.ContainerScore;

    public override bool Coverable => true;

    public override bool LayoutEnabled => false;

    /// <summary>
    /// A match of another colour then gets 0 from Obstacle.OnDamaged instead of -1.
    /// </summary>
    public override bool BlockDamage => true;

    public override AudioClip? DestroyedSound => SoundFactory.Container;

    public override bool CanHighlightJump() => true;

    public override bool EnableToEnter(EntityType entityType, Direction direction) => false;

    protected override void OnCreate()
    {
        _containerRenderer = gameObject.GetChild("Body")!.GetComponent<SpriteRenderer>()!;
        _chain1 = gameObject.GetChild("Chain1")!;
        _chain2 = gameObject.GetChild("Chain2")!;
    }

    public void Construct(EntityColor color, int level)
    {
        Init(level, color);
        // Needs the level that Init has just set.
        ShowChains();
    }

    /// <summary>
    /// Level 3 shows both chains, level 2 only the first, level 1 none.
    /// </summary>
    private void ShowChains()
    {
        _chain1.SetActive(_level > 1);
        _chain2.SetActive(_level > 2);
    }

    public override string Serialize() => LevelData.Serialize(Type, _color, _level);

    public override void UpdateSprite() => _containerRenderer.Sprite = EntityFactory.Instance!.GetContainerSprite(_color);

    /// <summary>Takes what stands in its cell under the box.</summary>
    public void Activate() => _hideController = Cell?.HideObject();

    public void UnHide() => _hideController?.Show(vehicleEnabled: true);

    /// <summary>A chain snaps for each level but the last.</summary>
    protected override void PlayDamagedEffect()
    {
        // The level is already lowered but the chains still show the old one, and that difference
        // tells that a chain has snapped. From 3 to 2, _chain2 is still active, so the effect
        // plays; from 2 to 1, _chain1 is. ShowChains must therefore come after this test.
        if ((_level <= 2 && _chain2.ActiveSelf) || (_level <= 1 && _chain1.ActiveSelf))
            PlayEffect(EffectFactory.Instance!.ContainerChain, CellPosition with { Y = _chain1.transform.Position.Y });
        ShowChains();
    }

    protected override float PlayDamagedAnimation()
    {
        _containerRenderer.Replay(ref _damagedAction, AnimationConfig.TrafficConeDamaged);
        return DamagedTime;
    }

    protected override void PlayDestroyedEffect(DamageType damageType)
    {
        // A match takes a single level, so no chain is left to snap, and OnDestroyedCallback plays
        // the bursting of the box itself.
        if (damageType == DamageType.MatchingAdjacent)
            return;
        PlayDamagedEffect();
        PlayEffect(EffectFactory.Instance!.ContainerDestroyed, CellPosition);
    }

    protected override float OnDestroyedCallback(DamageType damageType)
    {
        if (damageType != DamageType.MatchingAdjacent)
        {
            // Obstacle.OnDestroyed has already taken the box out of the cell, so the contents come
            // back to a cell without it.
            UnHide();
            return base.OnDestroyedCallback(damageType);
        }
        _containerRenderer.PlayAction(AnimationConfig.ContainerDamaged);
        // 0.375 is less than 0.5, so the contents are back before the object is destroyed.
        SelfDelayCall(ShowCarDelay, UnHide);
        SelfDelayCall(DamagedTime, gameObject.Destroy);
        return DamagedTime;
    }

    protected override float InfoOnDestroyedCallback(DamageType damageType)
    {
        if (damageType != DamageType.MatchingAdjacent)
            return base.InfoOnDestroyedCallback(damageType);
        // Switched off and not destroyed, since InfoReset uses the same object again.
        _containerRenderer.PlayAction(AnimationConfig.ContainerDamaged, callback: () => gameObject.SetActive(false));
        return DamagedTime;
    }

    public override void InfoReset(int level)
    {
        base.InfoReset(level);
        gameObject.SetActive(true);
        // The base resets the scale of the root only, while the bursting animation played on the
        // body, so the body is put back here.
        _containerRenderer.transform.LocalPosition = default;
        _containerRenderer.transform.LocalScale = System.Numerics.Vector3.One;
        ShowChains();
    }
}

public static partial class Configs
{
    public const int ContainerScore = 100;
}
