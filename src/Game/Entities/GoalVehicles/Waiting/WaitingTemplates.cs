using Engine;

namespace Nimbril;

[Template("Entities/FireTruck")]
internal sealed class FireTruckTemplate() : GoalVehicleTemplate("vehicles/fire-truck-right")
{
    protected override void AddParts(GameObject body) => AddPart(AddCloud(body), "Wish", "vehicles/wish-spanner", order: 6);
}

[Template("Entities/BatteryCar")]
internal sealed class BatteryCarTemplate() : GoalVehicleTemplate("vehicles/battery-car-right")
{
    protected override void AddParts(GameObject body)
    {
        var lights = AddPart(body, "Lights", "vehicles/battery-car-lights");
        AddPart(lights, "Light1", "vehicles/battery-car-light", order: 2).At(-0.09f, 0).Hidden();
        AddPart(lights, "Light2", "vehicles/battery-car-light", order: 2).At(0.09f, 0).Hidden();

        var battery = AddPart(AddCloud(body), "Wish", "vehicles/wish-battery", order: 6).Scaled(0.78f);
        var bar = AddSprite(battery, "Charge", "vehicles/wish-charge", order: 7);
        bar.gameObject.At(-0.235f, 0);
        bar.DrawMode = SpriteDrawMode.Sliced;
        BatteryCar.ShowCharge(bar, level: 1);
    }
}

[Template("Entities/PickupTruck")]
internal sealed class PickupTruckTemplate() : GoalVehicleTemplate("vehicles/pickup-truck-right")
{
    protected override void AddParts(GameObject body)
    {
        AddPart(body, "Box", null).Hidden();
        AddPart(AddCloud(body).Hidden(), "Wish", "vehicles/pickup-box", order: 6).Scaled(0.85f);
    }
}

[Template("Entities/CommodityTruck")]
internal sealed class CommodityTruckTemplate() : GoalVehicleTemplate("vehicles/lorry-right")
{
    protected override void AddParts(GameObject body)
    {
        AddPart(body, "Box", "objects/goods").Scaled(0.52f).Hidden();
        AddPart(body, "Led", "vehicles/warning-light", order: 2).Hidden();
        AddPart(AddCloud(body).Hidden(), "Wish", "objects/goods", order: 6).Scaled(0.42f);
    }
}

[Template("Entities/CommodityTruckBox")]
internal sealed class CommodityTruckBoxTemplate() : EntityTemplate("objects/goods");
