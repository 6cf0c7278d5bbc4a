using Engine;

namespace Nimbril;

/// <summary>An effect that is used again and again.</summary>
public sealed class ParticleSystemPoolItem(GameObject gameObject)
{
    public GameObject GameObject => gameObject;

    public ParticleSystem? ParticleSystem { get; } = gameObject.GetComponentInChildren<ParticleSystem>(includeInactive: true);

    /// <summary>It has been used before, so whatever was changed on it has to be set anew.</summary>
    public bool FromPool { get; internal set; }

    /// <summary>Nothing of it is seen any more, parts below it included.</summary>
    internal bool IsOver => gameObject.ActiveInHierarchy && !(ParticleSystem?.IsAlive() ?? false);
}
