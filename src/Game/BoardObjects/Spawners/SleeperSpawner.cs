namespace Nimbril;

public sealed class SleeperSpawner : Entity
{
    public override EntityType Type => EntityType.SleeperSpawner;
}
