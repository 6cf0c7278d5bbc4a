using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Removes an effect whose last particle is gone.</summary>
public sealed class AutoDestroyParticleSystem : AutoDestroyBehaviour
{
    private const float SecondsBetweenLooks = 0.5f;

    protected override void OnStarted()
    {
        if (GetComponentInChildren<ParticleSystem>() is { } particles)
            StartRoutine(WaitForEnd(particles));
        else
            OnFinished();
    }

    private IEnumerator<Pause> WaitForEnd(ParticleSystem particles)
    {
        while (particles.Exists() && particles.IsAlive())
            yield return Pause.Seconds(SecondsBetweenLooks);
        OnFinished();
    }
}
