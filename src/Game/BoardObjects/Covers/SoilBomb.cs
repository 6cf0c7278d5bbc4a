/*
 * One buried bomb of a Soil strip. Matches beside it and special cars raise its level through Dig,
 * and at MaxLevel the next hit goes to the strip, which then blows up all its bombs whatever their
 * own level. Construct must link it to the strip before it can be hit.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Four hits of any colour dig it out; the fifth sets off its whole strip.</summary>
public sealed class SoilBomb : Entity
{
    public const int MaxLevel = 5;

    private Soil _soil = null!;
    private SoilConfig _config = null!;
    private SpriteRenderer _bombRenderer = null!;
    private ActionBehaviour? _dugAction;
    /// <summary>
    /// Starts at 1, so four digs bring it to 5 and the fifth hit finds it at MaxLevel.
    /// </summary>
    private int _level = 1;

    public override EntityType Type => EntityType.SoilBomb;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public void Construct(Soil soil, SoilConfig config)
        => (_soil, _config, _bombRenderer) = (soil, config, GetComponentInChildren<SpriteRenderer>()!);

    public override SortingAdapter CreateSortingAdapterForTutorialHighlight() => CreateSortingAdapterWithSortingGroup(_soil.gameObject);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (!damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        return _level < MaxLevel ? Dig() : _soil.OnBombDestroyed(this);
    }

    private float Dig()
    {
        // Uses the level before it is raised: the first dig asks for index 0, the fourth for index
        // 3.
        _bombRenderer.Sprite = _config.GetBomb(_level - 1);
        _level++;
        SoundManager.PlaySound(SoundFactory.ObstacleDamaged);
        PlayEffect(_config.SoilBreakPrefab);
        _bombRenderer.Replay(ref _dugAction, AnimationConfig.BarrierDamaged);
        return _config.SoilBreakTime;
    }
}
