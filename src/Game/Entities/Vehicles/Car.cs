using Engine;

namespace Nimbril;

/// <summary>The player's coloured car: it drives, matches with others of its colour, or leaves the board.</summary>
public sealed partial class Car : Vehicle
{
    /// <summary>Its kind in the texts of levels.</summary>
    public const string StringId = "42";

    /// <summary>How many kinds of special cars there are, without None.</summary>
    public const int SpecialCount = 3;

    private SpriteRenderer? _car;
    private SortingGroup? _sortingGroup;
    private EntityColor _color = EntityColor.None;
    private bool _isStopped;
    private int _matchDisabledCount;

    /// <summary>Listeners of tutorials and demonstrations.</summary>
    public Callback? OnDirectionChangedCallback { get; set; }

    public Callback? OnStartMoveCallback { get; set; }

    public Callback? OnMoveFinishedCallback { get; set; }

    public Callback? OnExitCallback { get; set; }

    /// <summary>Has ended a move somewhere else than on a redirecter.</summary>
    public bool Stopped => _isStopped;

    protected override void OnCreate()
    {
        _car = gameObject.GetChild("Body")?.GetComponent<SpriteRenderer>();
        base.OnCreate();
        _sortingGroup = GetComponentInChildren<SortingGroup>();
        _neighbours = new Link4<Car>(this);
        FindAnimations();
    }

    public void Construct(EntityColor color, Direction direction, bool isInfo)
    {
        _color = color;
        InfoOnly = isInfo;
        SetDirection(direction);
    }

    public override EntityType Type => EntityType.Car;

    public override EntityColor Color => _color;

    public override int Score => Configs.CarScore;

    public override bool Touchable => true;

    public override bool EnableToEnter(EntityType entityType, Direction direction)
        => entityType == EntityType.RoadRoller || base.EnableToEnter(entityType, direction);

    public override int SortingOrder => _sortingGroup?.SortingOrder ?? base.SortingOrder;

    public override void SetSortingOrder(int sortingOrder)
    {
        if (_sortingGroup is not null)
            _sortingGroup.SortingOrder = sortingOrder;
        else
            base.SetSortingOrder(sortingOrder);
    }

    public override bool HasBonusScore() => true;

    public override string Serialize() => LevelData.Serialize(Type, _color, _direction);

    public override void IncreaseMatchDisabled() => _matchDisabledCount++;

    public override void DecreaseMatchDisabled() => _matchDisabledCount--;

    public override bool CanMatch() => _color != EntityColor.None && _matchDisabledCount < 1;

    public override bool CanBeDamaged() => true;

    public override bool CanBeLocked(LockerSpawner spawner) => true;

    /// <summary>A clamp and a virus would share a layer.</summary>
    public override bool CanBeLocked(Locker2Spawner spawner) => Virus is null;

    public override bool CanBeSleeped(SleeperSpawner spawner) => true;

    public override bool CanBeFreezed(IceSpawner spawner) => true;

    public override TripleSprite? Sprites => EntityFactory.Instance!.GetCars(_color);

    public override SpriteRenderer? VehicleRenderer => _car ?? base.VehicleRenderer;

    public bool CanBeChangedColor() => Cell is { HasCover: false };

    public bool Freezed => Cell?.HasEntityAbove(EntityType.Ice) ?? false;

    /// <summary>A picture of the car that others can fly away.</summary>
    public GameObject CreateFake(Direction direction, int deltaSortingOrder)
    {
        var fake = EntityFactory.Instance!.FakeCar.Copy(transform.Parent);
        fake.transform.Position = transform.Position;
        var renderer = fake.GetComponentInChildren<SpriteRenderer>()!;
        renderer.SetSprite(Sprites!, direction);
        renderer.SortingOrder = SortingOrder + deltaSortingOrder;
        return fake;
    }
}
