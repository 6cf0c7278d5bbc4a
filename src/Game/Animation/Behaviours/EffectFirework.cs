using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Fireworks above the popups. Taking one from the pool sets it off.</summary>
[PoolTemplate(typeof(EffectFirework), "Effects/FireworkOverPopups", IsMultiple = true)]
public sealed class EffectFirework : Component, IPool, IBuildsItself
{
    public Type PoolType => typeof(EffectFirework);

    public void Build() => gameObject.Sized(0, 0);

    /// <summary>The particles live in the world: below a canvas they would shrink with it.</summary>
    protected override void OnStarted()
    {
        if (EffectFactory.Instance?.EffectFireworkWinGame?.Copy() is { } effect)
        {
            effect.transform.Position = transform.Position;
            foreach (var particles in effect.GetComponentsInChildren<ParticleSystem>())
                (particles.SortingLayerId, particles.SortingOrder) = (SortingLayers.UIID, SortingOrders.UIAboveCanvasOverlay);
        }
        gameObject.Destroy();
    }
}
