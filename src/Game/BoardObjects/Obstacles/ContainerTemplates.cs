/*
 * Builds the boxes over one and two cells, with chains drawn above the body. Container and
 * Container1x2 look the chains up by name when they are created, so a name changed here must
 * change there.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Container")]
internal sealed class ContainerTemplate() : GroupedTemplate("objects/container:none")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, "Chain1", "objects/chain", order: 1).gameObject.At(0, 0.13f).Scaled(0.9f);
        AddSprite(root, "Chain2", "objects/chain", order: 2).gameObject.At(0, -0.37f).Scaled(0.9f);
    }
}

internal abstract class DoubleContainerTemplate(string drawing, float chainScale) : GroupedTemplate(drawing)
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        // Only the width is scaled: 1.85 spans the flat box, 0.9 the upright one.
        AddSprite(root, "Chain", "objects/chain", order: 1).transform.LocalScale = new(chainScale, 1, 1);
    }
}

[Template("Entities/Container1x2")]
internal sealed class FlatContainerTemplate() : DoubleContainerTemplate("objects/container-double", 1.85f);

[Template("Entities/Container1x2/Upright")]
internal sealed class UprightContainerTemplate() : DoubleContainerTemplate("objects/container-double-down", 0.9f);
