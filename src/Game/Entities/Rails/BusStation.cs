namespace Nimbril;

/// <summary>Marks the end of a bus's road, and stands in the way of all else.</summary>
public sealed class BusStation : Entity
{
    public override EntityType Type => EntityType.EmptyObject;

    public override bool IsAnchored => true;
}
