using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Deployer => GetTemplate("Deployer");

    public GameObject Block => GetTemplate("Block");

    /// <summary>Marks a single hole in the board.</summary>
    public GameObject BoardHole => GetTemplate("BoardHole");
}
