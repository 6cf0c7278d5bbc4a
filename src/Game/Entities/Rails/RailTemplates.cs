using Engine;

namespace Nimbril;

[Template("Entities/RaceCar")]
internal sealed class RaceCarTemplate() : GroupedTemplate("vehicles/race-car-right");

[Template("Entities/Bus")]
internal sealed class BusTemplate() : GoalVehicleTemplate("vehicles/bus-right")
{
    protected override void AddParts(GameObject body)
    {
        var cloud = AddCloud(body);
        AddPart(cloud, "Can1", "vehicles/wish-fuel", order: 6).At(-0.12f, 0);
        AddPart(cloud, "Can2", "vehicles/wish-fuel", order: 7).At(0.12f, 0);
    }
}

[Template("Entities/BusStation")]
internal sealed class BusStationTemplate() : EntityTemplate("objects/bus-station");

internal abstract class RoadTemplate(string drawing) : Template
{
    public override void Build(GameObject root) => root.With<RaceCarRoad>(road => road.Sprite = Resources.Load<Sprite>(drawing));
}

[Template("Entities/RaceCarRoad")]
internal sealed class RaceCarRoadTemplate() : RoadTemplate("board/race-road");

[Template("Entities/BusRoad")]
internal sealed class BusRoadTemplate() : RoadTemplate("board/bus-road");

/// <summary>Any carriage; until it is given its place in the train it shows the head, as the goal counter does.</summary>
[Template("Entities/Train")]
internal sealed class TrainCarriageTemplate() : EntityTemplate("vehicles/train-head-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        root.With<Carriage>();
    }
}

[Template("Entities/Tram")]
internal sealed class TramCarriageTemplate() : EntityTemplate("vehicles/tram-head-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        root.With<TramCarriage>();
    }
}

[Template("Entities/TrainRailroad")]
internal sealed class TrainRailroadTemplate : Template
{
    public override void Build(GameObject root)
        => root.With<Railroad>(static rails => rails.Sprite = Resources.Load<Sprite>("board/railroad"));
}

[Template("Entities/TramRailroad")]
internal sealed class TramRailroadTemplate : Template
{
    public override void Build(GameObject root)
        => root.With<Railroad9Slices>(static rails => rails.Sprite = Resources.Load<Sprite>("board/tram-rails"));
}
