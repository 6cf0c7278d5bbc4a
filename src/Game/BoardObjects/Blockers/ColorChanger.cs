using Engine;

namespace Nimbril;

/// <summary>Gives its colour to cars of another one, and to what jokers become.</summary>
public sealed class ColorChanger : RoadDevice
{
    private const float AfterChangeTime = 0.1f;
    private const float JokerTime = 0.2f;

    private EntityColor _color = EntityColor.None;

    public override EntityType Type => EntityType.ColorChanger;

    public override EntityColor Color => _color;

    public override bool EnableToHint(Direction direction) => false;

    public override string Serialize() => LevelData.Serialize(Type, _color);

    public void Construct(EntityColor color)
    {
        _color = color;
        GetComponentInChildren<SpriteRenderer>()!.Sprite = EntityFactory.Instance!.GetColorChanger(color);
    }

    public override bool IsBlock(Vehicle vehicle) => IsFree && (vehicle is Joker || (vehicle is Car && vehicle.Color != _color));

    /// <summary>A car runs on in the preview; only the drive knows its colour.</summary>
    public override bool IsBlock(SpecialCarType specialCarType, Direction direction) => specialCarType == SpecialCarType.Joker && IsFree;

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
        => DelayCall(vehicle is Car car ? car.ChangeColor(_color) + AfterChangeTime : JokerTime, callback);
}
