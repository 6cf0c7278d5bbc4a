namespace Nimbril;

public sealed class IceSpawner : Entity
{
    public override EntityType Type => EntityType.IceSpawner;
}
