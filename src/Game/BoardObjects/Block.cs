namespace Nimbril;

/// <summary>Fills a cell for good: nothing enters it, joins it or harms it.</summary>
public sealed class Block : Entity
{
    public override EntityType Type => EntityType.Block;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public override bool EnableToAdd(EntityType entityType) => false;
}
