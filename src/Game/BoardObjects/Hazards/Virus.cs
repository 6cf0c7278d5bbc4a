using Engine;

namespace Nimbril;

/// <summary>
/// Rides on a car and keeps it from matching, but not from driving. It spreads to cars of the same colour beside it; any hit
/// cures the car.
/// </summary>
public sealed class Virus : Entity, ISpreading
{
    private const int TaskPriority = 40;

    private static readonly PerGame<Spreader<Virus>> _virusController = new(() => new Spreader<Virus>());

    private VirusRenderer _virusRenderer = null!;
    private Car? _car;

    public override EntityType Type => EntityType.Virus;

    public override bool StirsBoard => false;

    public override int Score => MainGameConfig.Instance!.VirusScore;

    public override int GetBonusScore(int hits) => Score;

    protected override void OnCreate() => _virusRenderer = GetComponent<VirusRenderer>()!;

    public void Construct(Direction direction)
    {
        Face(direction);
        if (Cell is null)
            return;
        _virusController.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, static () => _virusController.Value = new Spreader<Virus>());
        MainGameEvent.AddListener(MainGameEventID.BoardHighlighted, Play);
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, static (car, type) => car.Virus?.OnCarRemoved(type));
        _board.AddTaskOnStartMove(_virusController.Value.TrySpawn, TaskPriority);
    }

    private static void Play()
    {
        foreach (var virus in _virusController.Value.Members)
            virus.Activate();
    }

    public override float OnLayout(bool isSkip)
    {
        Show();
        if (isSkip)
            return -1;
        var duration = MainGameConfig.Instance!.VirusAppearDuration;
        _virusRenderer.PlayAppear(duration, null);
        return duration;
    }

    /// <summary>Takes hold of the car in its cell.</summary>
    private void Activate()
    {
        _car = Cell!.GetCar()!;
        _car.IncreaseMatchDisabled();
        _car.Virus = this;
        _virusRenderer.Activate();
    }

    public Car? GetRandomSpawnCar()
        => _board.FindRandomNeighbourCell(_car!.Cell!,
            cell => cell.GetCar() is { } car && car.Color == _car.Color && car.CanBeAffectedByVirus())
            ?.GetCar();

    public bool TrySpread(Callback callback)
    {
        if (GetRandomSpawnCar()?.Cell is not { } cell)
            return false;
        _board.CreateVirus(cell.Row, cell.Column).OnSpawned(callback);
        return true;
    }

    /// <summary>It holds the car from the start: a match must not take the car from under it while it appears.</summary>
    private void OnSpawned(Callback callback)
    {
        SoundManager.PlaySound(SoundFactory.VirusAppear);
        Activate();
        _virusRenderer.PlayAppear(AppearDuration, null);
        DelayCall(AppearDuration, callback);
    }

    internal void OnCarTurned() => Face(_car!.Direction);

    private void Face(Direction direction) => _virusRenderer.UpdatePositions(EntityFactory.Instance!.GetVirusRenderer(direction));

    /// <summary>It is in no cell while its car is on the way.</summary>
    internal void OnCarLeftCell()
    {
        RemoveFromCell();
        transform.SetParent(_car!.transform, worldPositionStays: false);
        gameObject.At(0, 0);
    }

    /// <summary>Where a tunnel or a branch has taken its layer, it stays on the car, out of reach of matches.</summary>
    internal void OnCarStopped()
    {
        if (_car?.Cell is not { } cell || cell.GetCar() != _car || !cell.EnableToAdd(Type))
            return;
        transform.SetParent(_board.transform, worldPositionStays: false);
        _board.Add(cell.Row, cell.Column, this);
    }

    /// <summary>A special car cures also what it tows away. Driving off the board is no cure, so the others spread on.</summary>
    private void OnCarRemoved(CarRemovedType type)
    {
        if (type != CarRemovedType.Exited)
        {
            Cure();
            return;
        }
        OnCarLeftCell();
        _virusController.Value.OnRemoved(this);
        (_car!.Virus, _car) = (null, null);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => damageType == DamageType.MatchingAdjacent || damageType.IsSpecialCarOrRoadRoller() ? Cure() : -1;

    private float Cure()
    {
        SoundManager.PlaySound(SoundFactory.VirusDestroyed);
        SpawnScore(0, isSmall: true);
        _car!.DecreaseMatchDisabled();
        (_car.Virus, _car) = (null, null);
        _virusController.Value.OnDestroyed(this);
        RemoveFromCell();
        var duration = MainGameConfig.Instance!.VirusDisappearDuration;
        _virusRenderer.PlayDisappear(duration, gameObject.Destroy);
        return duration;
    }
}
