/*
 * Creates deployers, reads and checks them from level data, and supplies their pictures. The base
 * method builds the entity and gives it its direction. Board overrides it to keep each one in
 * _deployers as well, and its reader goes through that override, so deployers from a level are in
 * the list too.
 */
using Engine;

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
        // Added only once Construct has run, so the list holds deployers that know their
        // direction.
        _deployers.Add(deployer);
        return deployer;
    }

    [Kind(EntityType.Deployer)]
    internal Entity? ReadDeployer(int row, int column) => CreateDeployer(row, column, LevelData.GetDirection(_params));
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Deployer)]
    internal static string? CheckDeployer(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject Deployer => GetTemplate("Deployer");

    public static Sprite? GetDeployer(Direction direction, bool isPressed) => GetSprite((direction, isPressed) switch
    {
        (Direction.Left, false) => "board/deployer-left",
        (Direction.Left, true) => "board/deployer-left-pressed",
        (Direction.Up, false) => "board/deployer-up",
        (Direction.Up, true) => "board/deployer-up-pressed",
        (Direction.Down, false) => "board/deployer-down",
        (Direction.Down, true) => "board/deployer-down-pressed",
        (_, false) => "board/deployer-right",
        (_, true) => "board/deployer-right-pressed",
    });
}
