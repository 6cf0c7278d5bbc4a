using Engine;

namespace Nimbril;

/// <summary>A piece of rail that shines.</summary>
[Template("Effects/RailroadHighlight")]
public sealed class RailroadHighlightEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture();
}
