using Engine;

namespace Nimbril;

[Template("Entities/Deployer")]
internal sealed class DeployerTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root) => AddSprite(root, "Icon", "board/deployer-right");
}

[Template("Entities/Block")]
internal sealed class BlockTemplate() : EntityTemplate("objects/flower-bed");

[Template("Entities/BoardHole")]
internal sealed class BoardHoleTemplate() : EntityTemplate("districts/park/kerb-outer");

[Template("Entities/BoardMask")]
internal sealed class BoardMaskTemplate : Template
{
    public override void Build(GameObject root) => root.With<SpriteMask>();
}

[Template("Entities/Snow")]
internal sealed class SnowTemplate() : EntityTemplate("board/snow")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, Snow.DriftName, "board/snow-drift");
    }
}

[Template("Entities/Grass")]
internal sealed class GrassTemplate() : EntityTemplate("board/grass")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, Grass.BladesName, "board/grass-blades");
    }
}

[Template("Entities/BrokenRoad")]
internal sealed class BrokenRoadTemplate() : EntityTemplate("board/broken-road-2")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, BrokenRoad.RubbleName, "board/broken-road-rubble");
    }
}
