using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>The colours of the boxes stand in another order than those of the pieces.</summary>
public enum EffectType
{
    None,
    Red,
    Green,
    Blue,
    Yellow,
    Purple,
    WoodenBox,
    WoodenBoxRed,
    WoodenBoxBlue,
    WoodenBoxGreen,
    WoodenBoxPurple,
    WoodenBoxYellow,
    Ice,
    Tnt,
    Rocket,
    LightBall,
    Propeller,
    CoinEmmiter,
    TntCombine,
    LightBallCombine,
    ItemCombine,
    Tap,
    MotionBlur,
    CheckPass,
    LightBallTink,
    PropellerExplosion,
    CombineAnimation,
}

public sealed class EffectController : Component
{
    private float _age;

    public EffectType Type { get; internal set; }

    /// <summary>Seconds until it goes back to the pool by itself; endless for one that its owner puts away.</summary>
    public float Lifetime { get; internal set; }

    /// <summary>Its children are particles, which get the configured size. Others keep the sizes that their owners give them.</summary>
    public bool AutoScale { get; internal set; } = true;

    public Transform? Followed { get; set; }

    internal void Begin(Vector3 position) => (transform.Position, _age, Followed) = (position, 0, null);

    public void ReturnToPool() => EffectManager.RemoveEffect(this);

    protected override void OnLateFrame()
    {
        if (Followed is { gameObject.ActiveInHierarchy: true })
            transform.Position = Followed.Position;
        else
            Followed = null;
        _age += Clock.DeltaTime;
        if (_age > Lifetime)
            ReturnToPool();
    }
}
