namespace Nimbril;

/// <summary>Stands in the way until its lane is free. It scores when it leaves, but no goal counts it.</summary>
public class ContainerTruck : Vehicle
{
    public override EntityType Type => EntityType.ContainerTruck;

    public override TripleSprite? Sprites => EntityFactory.Instance!.ContainerTrucks;

    public override void OnExit(Cell cell, Callback? callback)
    {
        SpawnScore(0, isSmall: true);
        base.OnExit(cell, callback);
    }
}
