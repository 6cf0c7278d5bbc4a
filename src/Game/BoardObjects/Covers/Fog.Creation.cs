/*
 * Creates fog and supplies its templates. CreateFog first places the entity and then calls
 * Construct, which needs the cell in order to hide its contents. The joint templates are used by
 * FogGroup to fill the gaps between neighbouring fogs.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Fog CreateFog(int row, int column, bool isInfo)
    {
        var fog = CreateEntity<Fog>(EntityFactory.Instance!.Fog, row, column);
        // With isInfo set, Construct stops early: that fog hides nothing and doesn't set up the
        // groups.
        fog.Construct(isInfo);
        return fog;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.Fog)]
    internal Entity? ReadFog(int row, int column) => CreateFog(row, column, isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Fog => GetTemplate("Fog");

    /// <summary>Between a fog and the one below it.</summary>
    public GameObject FogHorizontal => GetTemplate("FogHorizontal");

    /// <summary>Between a fog and the one to its right.</summary>
    public GameObject FogVertical => GetTemplate("FogVertical");

    public GameObject FogBackground => GetTemplate("FogBackground");
}

[Template("Entities/Fog")]
internal sealed class FogTemplate() : EntityTemplate("objects/fog");

[Template("Entities/FogVertical")]
internal sealed class FogVerticalTemplate() : EntityTemplate("objects/fog-joint");

[Template("Entities/FogHorizontal")]
internal sealed class FogHorizontalTemplate() : EntityTemplate("objects/fog-joint")
{
    /// <summary>
    /// Uses the same joint picture as the vertical one, turned by 90 degrees.
    /// </summary>
    public override void Build(GameObject root) => base.Build(root.Turned(90));
}
