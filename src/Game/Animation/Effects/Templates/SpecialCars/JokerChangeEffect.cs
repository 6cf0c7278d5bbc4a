using Engine;

namespace Nimbril;

/// <summary>The rainbow bus takes a colour.</summary>
[Template("Effects/JokerChange")]
public sealed class JokerChangeEffect : Effect
{
    protected override void Draw(GameObject root) => root.Flash(Color.White).Burst("star", 12, EffectPaints.Cars);
}
