/*
 * Counts hits downwards from the configuration's TotalLevel and is collected at 0. Create makes it
 * on a board and runs Construct, OnDamaged filters the hits, and InfoOnDamaged sends each one to
 * OnChange or, for the last, to OnCollect and the flight. Looks, sounds and times come from the
 * configuration, so most members fail before Construct has set it.
 */
namespace Nimbril;

/// <summary>
/// Something that the goal counts when it has been hit a number of times; its configuration says all about it.
/// Its animator has a state for each number of hits left.
/// </summary>
public sealed partial class TargetMultipleHit2 : Entity
{
    private const float SoundStep = 0.2f;

    private EntityType _entityType = EntityType.None;
    private TargetMultipleHitConfig _config = null!;
    /// <summary>
    /// Holds a shared default until Construct replaces it, so the field is not null before then.
    /// </summary>
    private IAnimationController _animationController = DefaultAnimationController.Instance;

    /// <summary>The hits left.</summary>
    private int _level = 1;

    public TargetMultipleHitConfig Config => _config;

    public override EntityType Type => _entityType;

    public override EntityColor Color => _config.Color;

    public override bool Target => true;

    public override int HitsLeft => _level;

    public override int Score => _config.Score;

    public void Construct(EntityType entityType, TargetMultipleHitConfig config)
    {
        (_entityType, _config) = (entityType, config);
        _animationController = gameObject.CreateAnimationController();
        // These come last because both read the configuration and the layout also plays on the new
        // controller.
        InfoReset();
        InfoOnLayout();
    }

    /// <summary>Null without a configuration.</summary>
    public static TargetMultipleHit2? Create(IBoard board, int row, int column, EntityType entityType, TargetMultipleHitConfig? config)
    {
        if (config is null)
            return null;
        var target = board.CreateEntity<TargetMultipleHit2>(config.Template, row, column, made => made.Construct(entityType, config));
        // The colour is added only after the entity has been made; a null configuration has
        // returned before and adds none.
        board.AddColor(config.Color);
        return target;
    }

    public override float PlayHighlight()
    {
        if (_config.HighlightTime <= 0)
            return base.PlayHighlight();
        _animationController.PlayAnimation(AnimationNames.Highlight);
        return _config.HighlightTime;
    }

    /// <summary>
    /// At 0 it may still be flying; without the test a further hit would take the level below 0 and
    /// start a second collection.
    /// </summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => _level > 0 && IsHitBy(damageType, damageInfo) ? InfoOnDamaged() : -1;

    /// <summary>Any kind of hit.</summary>
    public float InfoOnDamaged()
    {
        // With a TotalLevel of 3 the first two hits leave 2 and 1 and only change it; the third
        // leaves 0 and collects.
        if (--_level > 0)
            return OnChange();
        var time = OnCollect(GetCollectDelayTime());
        return InfoOnly ? time : PlayCollect(gameObject, time, () => OnCollectFinished(Color), moveDown: false, null);
    }

    private float OnChange()
    {
        SoundTracker.PlaySound(_config.ChangeSound, SoundStep);
        // The level is read when the delay is over, so two changes within one delay both show the
        // later level.
        SelfDelayCall(_config.ChangeDelayTime, () => _animationController.PlayAnimation(AnimationNames.GetLevelName(_level)));
        return _config.ChangeDelayTime + _config.ChangeTime;
    }

    private float OnCollect(float delay)
    {
        SelfDelayCall(delay, () => _animationController.PlayAnimation(AnimationNames.Collect));
        SelfDelayCall(delay + _config.CollectTime, () => SoundManager.PlaySound(_config.CollectSound));
        return delay + _config.CollectTime;
    }

    /// <summary>
    /// Shows the full level whatever the count is, while InfoReset sets only the count, so starting
    /// over takes both.
    /// </summary>
    public void InfoOnLayout() => _animationController.ForcePlayAnimation(AnimationNames.GetLevelName(_config.TotalLevel));

    public void InfoReset() => _level = _config.TotalLevel;
}
