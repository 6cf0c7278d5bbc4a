using Engine;

namespace Nimbril;

/// <summary>A car on its way to its lane. It sparkles, and so exists, until it is returned.</summary>
[Template("Effects/DeployCar")]
public sealed class DeployCarEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture().Trail("spark", 60, Color.White);
}
