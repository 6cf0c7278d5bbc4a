using Engine;

namespace Nimbril;

/// <summary>An effect of the board. It removes itself when its last particle is gone.</summary>
public abstract class Effect : Template
{
    public sealed override void Build(GameObject root)
    {
        Draw(root);
        if (!IsKept)
            root.With<AutoDestroyParticleSystem>();
    }

    /// <summary>True when its user destroys it, or plays it again.</summary>
    protected virtual bool IsKept => false;

    /// <summary>Puts the effect together of its <see cref="EffectParts"/>.</summary>
    protected abstract void Draw(GameObject root);
}
