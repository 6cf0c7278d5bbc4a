using Engine;

namespace Nimbril;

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

    public GameObject Block => GetTemplate("Block");

    /// <summary>Marks a single hole in the board.</summary>
    public GameObject BoardHole => GetTemplate("BoardHole");
}
