namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual Deployer CreateDeployer(int row, int column, Direction direction)
    {
        var deployer = CreateEntity<Deployer>(EntityFactory.Instance!.Deployer, row, column);
        deployer.Construct(direction);
        return deployer;
    }
}

public sealed partial class Board
{
    public override Deployer CreateDeployer(int row, int column, Direction direction)
    {
        var deployer = base.CreateDeployer(row, column, direction);
        _deployers.Add(deployer);
        return deployer;
    }

    [TokenReader(EntityType.Deployer)]
    internal Entity? ReadDeployer(int row, int column) => CreateDeployer(row, column, LevelData.GetDirection(_params));
}
