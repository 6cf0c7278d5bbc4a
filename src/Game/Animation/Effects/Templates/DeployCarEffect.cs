using Engine;

namespace Nimbril;

/// <summary>A car pops up at the entrance of its lane.</summary>
[Template("Effects/DeployCar")]
public sealed class DeployCarEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture().Puffs(7, Color.White);
}
