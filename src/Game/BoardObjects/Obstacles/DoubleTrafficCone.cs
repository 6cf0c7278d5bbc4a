/*
 * Draws two cones on one cell as a single obstacle of two levels, each level with its own colour.
 * Color tells Obstacle.OnDamaged which match counts: _color2 at level 2, then _color. After a hit
 * UpdateSprite redraws what is left, and RemoveColor2 takes the second colour off the board's
 * count. The first colour is removed by Obstacle when the last cone goes.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Two cones of two colours: the second one goes first.</summary>
public sealed class DoubleTrafficCone : Obstacle
{
    private GameObject _cones = null!;
    private SpriteRenderer _trafficCone1 = null!;
    private SpriteRenderer _trafficCone2 = null!;
    private EntityColor _color2 = EntityColor.None;
    /// <summary>
    /// Keeps the second colour from being removed twice, as both the first and the last hit call
    /// RemoveColor2.
    /// </summary>
    private bool _isRemovedColor2;
    private ActionBehaviour? _damagedAction;

    public override EntityType Type => EntityType.DoubleTrafficCone;

    public override EntityColor Color => _level == 2 ? _color2 : _color;

    protected override void OnCreate()
    {
        _cones = gameObject.GetChild("Cones")!;
        _trafficCone1 = _cones.GetChild("Cone1")!.GetComponent<SpriteRenderer>()!;
        _trafficCone2 = _cones.GetChild("Cone2")!.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(EntityColor color, EntityColor color2)
    {
        // Must be set before Init, which calls UpdateSprite and so draws the second cone in this
        // colour.
        _color2 = color2;
        Init(2, color);
    }

    public override string Serialize() => LevelData.Serialize(Type, _color, _color2);

    public override void UpdateSprite()
    {
        var factory = EntityFactory.Instance!;
        var isDouble = _level > 1;
        _trafficCone1.Sprite = isDouble ? factory.GetDoubleTrafficCone(_color) : factory.GetTrafficConeSprite(1, _color);
        // A lone cone moves to the middle; as one of a pair it stands at -0.18, 0.14 to leave room
        // for the other.
        _trafficCone1.transform.LocalPosition = isDouble ? new(-0.18f, 0.14f, 0) : default;
        _trafficCone2.Sprite = factory.GetDoubleTrafficCone(_color2);
        _trafficCone2.gameObject.SetActive(isDouble);
    }

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.TrafficConeDamaged, CellPosition);

    protected override float PlayDamagedAnimation()
    {
        _cones.Replay(ref _damagedAction, AnimationConfig.TrafficConeDamaged);
        return TrafficCone.DamagedTime;
    }

    /// <summary>
    /// Reached when a match takes the level from 2 to 1, so the second cone is the one that has
    /// gone.
    /// </summary>
    protected override float OnDamaged(DamageType damageType)
    {
        RemoveColor2();
        return base.OnDamaged(damageType);
    }

    protected override float OnDestroyed(DamageType damageType)
    {
        // A special car takes the level from 2 to 0 without the step above, so the second colour
        // must be removed here too. After an ordinary first hit this does nothing.
        RemoveColor2();
        return base.OnDestroyed(damageType);
    }

    private void RemoveColor2()
    {
        // A demonstration leaves the board's colours alone.
        if (InfoOnly || _isRemovedColor2)
            return;
        _isRemovedColor2 = true;
        _board.RemoveColor(_color2);
    }
}
