/*
 * Sets up the vehicles that need little more than a drawing, which the base shows on a child named
 * Body. Those built on GroupedTemplate also get a sorting group.
 */
using Engine;

namespace Nimbril;

/// <summary>The picture of a car that flies away in place of the car itself.</summary>
[Template("Entities/FakeCar")]
internal sealed class FakeCarTemplate() : EntityTemplate("vehicles/car-right:none");

[Template("Entities/Joker")]
internal sealed class JokerTemplate() : GroupedTemplate("vehicles/joker-right");

[Template("Entities/Clown")]
internal sealed class ClownTemplate() : GroupedTemplate("vehicles/clown-right");

[Template("Entities/SnowCar")]
internal sealed class SnowCarTemplate() : GroupedTemplate("vehicles/snow-car-right");

[Template("Entities/PoliceCar")]
internal sealed class PoliceCarTemplate() : GroupedTemplate("vehicles/police-right")
{
    public override void Build(GameObject root)
    {
        // Must come first, as it adds the group fetched next. The lamp starts without a sprite,
        // one order above the body.
        base.Build(root);
        root.GetComponent<SortingGroup>()!.SortingOrder = SortingOrders.MaxObjectAbove;
        AddSprite(root, "Lamp", null, order: 1);
    }
}
