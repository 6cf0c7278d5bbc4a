using Engine;

namespace Nimbril;

/// <summary>A lock grows over its cell.</summary>
[Template("Effects/Locker2Spread")]
public sealed class Locker2SpreadEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture("effects/splash-1");
}
