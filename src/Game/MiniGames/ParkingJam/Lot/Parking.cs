using System.Collections.Generic;
using System.Numerics;
using Engine;
using static Nimbril.ParkingJamConfig;

namespace Nimbril;

/// <summary>Three slots of one colour, one below the other. They clear when they are full.</summary>
public sealed class Parking : Component
{
    private const float TouchAbove = 1.1f;
    private const float TouchBelow = 0.3f;
    private const float EnterDepth = 2.6f;

    private readonly List<ParkingCar> _cars = [];
    private BoxCollider2D _touchBox = null!;
    private float _carDistance;
    private int _enterCarCount;
    private bool _isMatching;

    public EntityColor Color { get; private set; }

    /// <summary>The cars that stand here and those on their way.</summary>
    public int TakenSlots => _cars.Count + _enterCarCount;

    public void Construct(EntityColor color, float width, float scale)
    {
        (Color, _carDistance) = (color, ParkingCarDistance * scale);
        var icon = ParkingJamAssetBundle.ParkingIcons[(int)color];
        for (var slot = 0; slot < MatchCount; slot++)
        {
            ParkingJamAssetBundle.ParkingIconPrefab.Copy(transform).At(0, -slot * ParkingCarDistance)
                .GetComponent<SpriteRenderer>()!.Sprite = icon;
        }
        var height = TouchAbove + ParkingCarDistance * MatchCount + TouchBelow;
        _touchBox = gameObject.GetOrAddComponent<BoxCollider2D>();
        (_touchBox.Size, _touchBox.Offset) = (new Vector2(width, height), new Vector2(0, (ParkingCarDistance - height) / 2 + TouchAbove));
    }

    public bool Contains(Vector3 point) => _touchBox.OverlapPoint(point.AsVector2());

    public bool EnableToEnter(ParkingCar car) => !_isMatching && car.Color == Color && TakenSlots < MatchCount;

    public Vector3 GetNextCarPosition() => transform.Position.Add(0, -_carDistance * TakenSlots);

    /// <summary>Where a pointing hand aims.</summary>
    public Vector3 GetEnterPosition() => transform.Position.Add(0, -_carDistance * EnterDepth);

    /// <summary>For a car that stands here from the start.</summary>
    public void Push(ParkingCar car)
    {
        car.transform.Position = GetNextCarPosition();
        _cars.Add(car);
    }

    public void OnCarStartEnter() => _enterCarCount++;

    public void OnCarEntered(ParkingCar car)
    {
        _enterCarCount--;
        _cars.Add(car);
        if (_cars.Count < MatchCount)
        {
            SoundManager.PlaySound(CarStop);
            return;
        }
        SoundManager.PlaySound(SoundFactory.GetMatch3(0));
        _isMatching = true;
        _cars.ForEach(static matched => matched.OnMatched());
        _cars.Clear();
        ParkingJamController.Instance!.DelayCall(MatchingMinDuration, () => _isMatching = false);
    }

    [Template(ParkingJamAssetBundle.Folder + "Parking")]
    internal sealed class Layout : Template
    {
        public override void Build(GameObject root) => root.AddComponent<Parking>();
    }

    [Template(ParkingJamAssetBundle.Folder + "Slot")]
    internal sealed class SlotLayout : Template
    {
        public override void Build(GameObject root) => root.AddComponent<SpriteRenderer>().SortingOrder = ParkingOrders.Paint;
    }
}
