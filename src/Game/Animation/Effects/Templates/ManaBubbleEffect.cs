using Engine;

namespace Nimbril;

/// <summary>Mana that a match has left. It waits there until it is collected.</summary>
[Template("Effects/ManaBubble")]
public sealed class ManaBubbleEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture("effects/mana").Burst("mana", 3);
}
