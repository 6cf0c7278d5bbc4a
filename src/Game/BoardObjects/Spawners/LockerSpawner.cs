namespace Nimbril;

public sealed class LockerSpawner : Entity
{
    public override EntityType Type => EntityType.LockerSpawner;
}
