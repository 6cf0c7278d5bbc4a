namespace Nimbril;

/// <summary>A car that waits for its move.</summary>
public sealed class MoveCarData(CarType carType = CarType.None, MoveCarSourceType sourceType = MoveCarSourceType.None)
{
    public CarType CarType { get; set; } = carType;

    public MoveCarSourceType SourceType { get; set; } = sourceType;

    public bool IsSpecialCar => CarType.IsSpecialCar();

    public void Set(MoveCarData other) => (CarType, SourceType) = (other.CarType, other.SourceType);
}
