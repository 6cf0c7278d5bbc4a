/*
 * Builds the objects for the belt, its arrow, its lock and the road roller, under the names in the
 * Template attributes. RoadRoller finds "Trail" by name when it is created, so that name must stay
 * in step.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Conveyor")]
internal sealed class ConveyorTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        AddSprite(root, "Belt", "board/conveyor").DrawMode = SpriteDrawMode.Sliced;
        root.With<SortingGroup>().With<ConveyorRenderer>();
    }
}

[Template("Entities/ConveyorArrow")]
internal sealed class ConveyorArrowTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root) => AddSprite(root, "Body", "board/conveyor-arrow", order: 1).gameObject.Scaled(0.8f);
}

/// <summary>In front of the car that it holds.</summary>
[Template("Entities/ConveyorLock")]
internal sealed class ConveyorLockTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
        => AddSprite(root, "Body", "board/conveyor-lock", order: 5).gameObject.At(0, 0.14f).Scaled(0.7f);
}

[Template("Entities/RoadRoller")]
internal sealed class RoadRollerTemplate() : GroupedTemplate("vehicles/road-roller-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        // The offset is on the lines and not on "Trail", so when RoadRoller.SetDirection turns
        // "Trail", the lines swing round with it. Hidden at first, as only a roll shows them.
        AddSprite(root.Child("Trail").Hidden(), "Lines", "effects/speed-lines", order: -1).gameObject.At(-0.6f, 0);
    }
}
