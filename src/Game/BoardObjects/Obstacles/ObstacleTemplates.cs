using Engine;

namespace Nimbril;

[Template("Entities/TrafficCone")]
internal sealed class TrafficConeTemplate() : EntityTemplate("objects/cone");

[Template("Entities/DoubleTrafficCone")]
internal sealed class DoubleTrafficConeTemplate() : GroupedTemplate(null)
{
    public override void Build(GameObject root)
    {
        root.AddComponent<SortingGroup>();
        var cones = root.Child("Cones");
        AddSprite(cones, "Cone1", "objects/cone-small:red");
        AddSprite(cones, "Cone2", "objects/cone-small:blue", order: 1).transform.LocalPosition = new(0.14f, -0.08f, 0);
    }
}

[Template("Entities/ConcreteBarrier")]
internal sealed class ConcreteBarrierTemplate() : EntityTemplate("objects/concrete-barrier-3");

[Template("Entities/RoadBlock")]
internal sealed class RoadBlockTemplate() : EntityTemplate("objects/road-block-4");

[Template("Entities/Obstacle1x2")]
internal sealed class Obstacle1x2Template() : EntityTemplate("objects/logs-2");

[Template("Entities/TrafficConeTray")]
internal sealed class TrafficConeTrayTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        AddSprite(root, "Tray", "objects/cone-tray").DrawMode = SpriteDrawMode.Sliced;
        AddSprite(root, "Background", "objects/cone-tray").DrawMode = SpriteDrawMode.Sliced;
    }
}

[Template("Entities/TrafficConeItem")]
internal sealed class TrafficConeItemTemplate() : GroupedTemplate("objects/cone")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        // It would hide the cone until the level begins.
        AddSprite(root, "Light", "objects/cone-light", order: 1).Color = Color.White.WithAlpha(0);
    }
}
