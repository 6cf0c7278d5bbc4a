namespace Nimbril;

/// <summary>One of a pair. Their dishes turn, and send a beam across when they face each other again.</summary>
public sealed class RadarTruck : LinkedTruck
{
    public const float RadarMinIdleTime = 3;
    public const float RadarMaxIdleTime = 7;
    public const float SecondRadarDelayTime = 0.2f;
    public const int RadarIdleRepeat = 2;

    private static readonly DirectionOffsets _radarOffsets = new(new(0.26f, 0.45f), new(0, 0.2f), new(-0.25f, 0.45f), new(0, 0.5f));

    private RadarTruckRadar _radar = null!;

    public override EntityType Type => EntityType.RadarTruck;

    public override int Score => Configs.RadarTruckScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.RadarTrucks;

    protected override int GroupSize => 2;

    protected override (float Min, float Max) SignalPause => (RadarMinIdleTime, RadarMaxIdleTime);

    protected override void OnCreate()
    {
        base.OnCreate();
        _radar = GetPart("Radar").AddComponent<RadarTruckRadar>();
    }

    /// <summary>The second truck carries the beam, which has to lie over all that stands in the row between the two.</summary>
    public override void SetSortingOrder(int sortingOrder)
        => base.SetSortingOrder(sortingOrder + (!First && _direction.IsVertical() ? 1 : 0));

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _radar.transform.LocalPosition = _radarOffsets[_direction];
    }

    protected override void OnLinked()
    {
        var other = (RadarTruck)Next!;
        _radar.Construct(_direction, isAboveOrLeft: true, null);
        other._radar.Construct(_direction, isAboveOrLeft: false, _radar);
        if (_direction.IsVertical())
            other.SetSortingOrder(SortingOrder);
        if (InfoOnly)
            other._radar.PlayEffect();
    }

    public override void PlayRadar(int repeat)
    {
        var isLeading = Next is not null;
        _radar.Play(isLeading ? 0 : SecondRadarDelayTime, repeat);
        if (isLeading)
            SoundTracker.PlaySound(SoundFactory.RadarRotate, SoundStep);
    }

    public override void StopRadar() => _radar.Stop();

    protected override void OnUnlinked() => ((RadarTruck)Next!)._radar.RemoveEffect();
}
