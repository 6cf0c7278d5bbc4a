/*
 * Watches the particle systems on and below its object from the start, and has the base class call
 * back and destroy the object once none is alive.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Removes an effect whose last particle is gone.</summary>
public sealed class AutoDestroyParticleSystem : AutoDestroyBehaviour
{
    private const float SecondsBetweenLooks = 0.5f;

    protected override void OnStarted() => StartRoutine(WaitForEnd(GetComponentsInChildren<ParticleSystem>()));

    private IEnumerator<Pause> WaitForEnd(ParticleSystem[] parts)
    {
        // The array already holds the children, so each part answers for itself. Without parts the
        // loop ends at once.
        while (Array.Exists(parts, static part => part.IsAlive(withChildren: false)))
            yield return Pause.Seconds(SecondsBetweenLooks);
        OnFinished();
    }
}
