using Engine;

namespace Nimbril.MiniGames.UnblockCar;

[Template("UnblockCar/Board")]
internal sealed class UnblockCarBoardTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        var board = root.AddComponent<UnblockCarBoard>();
        board.Background = root.Child("Ground").AddComponent<BoardBackground>();
        board.Border = BoardBorder.Add(root);
        board.WayRenderer = AddSprite(root.Child("Way"), "Road", "unblock-car/road", SortingOrders.GroundAbove);
        board.WayRenderer.DrawMode = SpriteDrawMode.Sliced;
        board.Gate = AddSprite(root, "Gate", "unblock-car/gate", SortingOrders.ObjectAbove).gameObject;
        board.Mask = root.Child("Mask").AddComponent<SpriteMask>();
        board.Mask.Sprite = InfoShade.CreateSquare();
        board.CarParentTransform = root.Child("Cars").transform;
    }
}

internal abstract class UnblockCarTemplate<T>(string drawing) : EntityTemplate(null) where T : Car, new()
{
    public override void Build(GameObject root)
        => root.AddComponent<T>().CarRenderer = AddSprite(root, "Body", $"unblock-car/{drawing}", SortingOrders.Object);
}

[Template("UnblockCar/Car1x2")]
internal sealed class Car1x2Template() : UnblockCarTemplate<Car>("van-down");

[Template("UnblockCar/Car2x1")]
internal sealed class Car2x1Template() : UnblockCarTemplate<Car>("taxi-right");

[Template("UnblockCar/Car1x3")]
internal sealed class Car1x3Template() : UnblockCarTemplate<Car>("lorry-down");

[Template("UnblockCar/Car3x1")]
internal sealed class Car3x1Template() : UnblockCarTemplate<Car>("bus-right");

[Template("UnblockCar/Ambulance")]
internal sealed class UnblockAmbulanceTemplate() : UnblockCarTemplate<Ambulance>("ambulance-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        var ambulance = root.GetComponent<Ambulance>()!;
        ambulance.LampRenderer = AddSprite(root, "Lamp", null, SortingOrders.ObjectAbove - 2);
        ambulance.EffectRenderer = AddSprite(ambulance.LampRenderer.gameObject.At(0.36f, 0.35f), "Flash",
            null, SortingOrders.ObjectAbove - 1);
    }
}

[Template("UnblockCar/Info")]
internal sealed class UnblockCarInfoTemplate : Template
{
    public override void Build(GameObject root) => root
        .With<SortingGroup>(static group => (group.SortingLayerId, group.SortingOrder) = (SortingLayers.EffectID, SortingOrders.InfoStart))
        .With<UnblockCarInfo>(info => info.Overlay = InfoShade.Add(root));
}
