namespace Nimbril;

/// <content>Vehicles on roads and rails.</content>
public sealed partial class MainGameConfig
{
    public SpeedData RaceCarSpeed { get; } = new(10, 0.2f, 1);

    public float RaceCarMoveDelayTime { get; } = 0.2f;

    public EaseType RaceCarMoveEaseType { get; } = EaseType.SineInOut;

    public SpeedData BusSpeed { get; } = new(8, 0.2f, 1);

    public float BusMoveDelayTime { get; } = 0.2f;

    public EaseType BusMoveEaseType { get; } = EaseType.SineInOut;

    public float TrainSpeed { get; } = 4;

    public float TramSpeed { get; } = 5;
}
