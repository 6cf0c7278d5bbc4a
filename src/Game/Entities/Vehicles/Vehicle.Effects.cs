using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The effect that special cars trail while they drive.</content>
public abstract partial class Vehicle
{
    protected GameObject? CreateMoveEffect(GameObject? template)
    {
        var effect = template.Create(transform);
        if (effect is not null && InfoOnly)
            effect.AddSortingOrder(SortingOrders.InfoStart);
        return effect;
    }

    /// <summary>No new particles come; those that fly stay behind and end by themselves.</summary>
    protected void StopMoveEffect(ref GameObject? effect, float endTime)
    {
        var stopped = effect.OrNull();
        effect = null;
        if (stopped is null)
            return;
        stopped.StopParticleSystem();
        stopped.transform.SetParent(EffectParent);
        stopped.DelayCallFunc(endTime, stopped.Destroy);
    }
}
