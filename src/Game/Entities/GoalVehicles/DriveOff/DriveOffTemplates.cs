/*
 * Builds the object trees of the vehicles that drive off by themselves, and of the pizza shop. The
 * grouped templates pass a picture to their base and add nothing; the others hang extra sprites on
 * the Body child. PizzaShop looks up Lights, Light1 and Light2 by these names, so a name changed
 * here must change there too.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Ambulance")]
internal sealed class AmbulanceTemplate() : GoalVehicleTemplate("vehicles/ambulance-right")
{
    /// <summary>
    /// Flash is a child of Lamp, so hiding Lamp alone keeps both out of sight.
    /// </summary>
    protected override void AddParts(GameObject body) => AddPart(AddPart(body, "Lamp", null).Hidden(), "Flash", null, order: 2);
}

[Template("Entities/GarbageTruck")]
internal sealed class GarbageTruckTemplate() : GroupedTemplate("vehicles/garbage-truck-right");

[Template("Entities/PizzaCar")]
internal sealed class PizzaCarTemplate() : GroupedTemplate("vehicles/pizza-car-right");

[Template("Entities/PizzaShop")]
internal sealed class PizzaShopTemplate() : GoalVehicleTemplate("objects/pizza-shop")
{
    protected override void AddParts(GameObject body)
    {
        var lights = AddPart(body, "Lights", "objects/pizza-shop-sign").At(0, -0.16f);
        // Both lights hang on Lights, so they turn with it when PizzaShop.Construct sets its
        // angle.
        AddPart(lights, "Light1", "objects/pizza-shop-light", order: 2).At(-0.08f, 0);
        AddPart(lights, "Light2", "objects/pizza-shop-light", order: 2).At(0.09f, 0);
    }
}

/// <summary>The picture lies half a cell behind the body, which stands in the first cell.</summary>
[Template("Entities/SchoolBus")]
internal sealed class SchoolBusTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
        => AddSprite(root.With<SortingGroup>().Child("Body"), "Picture", "vehicles/school-bus-right");
}

[Template("Entities/ContainerTruck")]
internal sealed class ContainerTruckTemplate() : GroupedTemplate("vehicles/container-truck-right");

[Template("Entities/ContainerTruck2")]
internal sealed class ContainerTruck2Template() : GroupedTemplate("vehicles/container-truck-long-right");
