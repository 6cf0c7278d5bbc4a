using Engine;

namespace Nimbril;

/// <summary>Mana rises from a match.</summary>
[Template("Effects/ManaBubble")]
public sealed class ManaBubbleEffect : Effect
{
    protected override void Draw(GameObject root) => root.Burst("mana", 3);
}
