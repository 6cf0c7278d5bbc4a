using Engine;

namespace Nimbril;

/// <summary>Snow comes to lie on a cell.</summary>
[Template("Effects/SnowHighlight")]
public sealed class SnowHighlightEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture("effects/frost-1");
}
