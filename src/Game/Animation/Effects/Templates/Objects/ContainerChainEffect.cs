using Engine;

namespace Nimbril;

/// <summary>The chain of a container breaks.</summary>
[Template("Effects/ContainerChain")]
public sealed class ContainerChainEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Burst("spark", 6, EffectPaints.Gold).Pieces("link", 7, Color.White);
}
