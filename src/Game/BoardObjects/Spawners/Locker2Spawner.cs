namespace Nimbril;

public sealed class Locker2Spawner : Entity
{
    public override EntityType Type => EntityType.Locker2Spawner;
}
