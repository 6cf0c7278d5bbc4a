using System.Numerics;

namespace Nimbril;

/// <summary>One of a pair. Their dishes turn, and send a beam across when they face each other again.</summary>
public sealed class RadarTruck : LinkedTruck
{
    public const float RadarMinIdleTime = 3;
    public const float RadarMaxIdleTime = 7;
    public const float SecondRadarDelayTime = 0.2f;
    public const int RadarIdleRepeat = 2;

    // The frames in which the two dishes face each other.
    public const int RadarLeftAboveStartFrame = 1, RadarLeftBelowStartFrame = 6;
    public const int RadarUpLeftStartFrame = 3, RadarUpRightStartFrame = 9;
    public const int RadarRightAboveStartFrame = 1, RadarRightBelowStartFrame = 6;
    public const int RadarDownLeftStartFrame = 3, RadarDownRightStartFrame = 9;

    public static readonly Vector2 RadarLeftOffset = new(0.26f, 0.45f), RadarRightOffset = new(-0.25f, 0.45f);
    public static readonly Vector2 RadarUpOffset = new(0, 0.2f), RadarDownOffset = new(0, 0.5f);

    private static readonly DirectionOffsets _radarOffsets = new(RadarLeftOffset, RadarUpOffset, RadarRightOffset, RadarDownOffset);

    private RadarTruckRadar _radarAnimation = null!;

    public override EntityType Type => EntityType.RadarTruck;

    public override int Score => Configs.RadarTruckScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.RadarTrucks;

    protected override int GroupSize => 2;

    protected override (float Min, float Max) SignalPause => (RadarMinIdleTime, RadarMaxIdleTime);

    protected override void OnCreate()
    {
        base.OnCreate();
        _radarAnimation = GetPart("Radar").AddComponent<RadarTruckRadar>();
    }

    /// <summary>The second truck carries the beam, which has to lie over all that stands in the row between the two.</summary>
    public override void SetSortingOrder(int sortingOrder)
        => base.SetSortingOrder(sortingOrder + (!First && _direction.IsVertical() ? 1 : 0));

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _radarAnimation.transform.LocalPosition = _radarOffsets[_direction];
    }

    protected override void OnLinked()
    {
        var other = (RadarTruck)Next!;
        var (frame, otherFrame) = _direction switch
        {
            Direction.Left => (RadarLeftAboveStartFrame, RadarLeftBelowStartFrame),
            Direction.Up => (RadarUpLeftStartFrame, RadarUpRightStartFrame),
            Direction.Right => (RadarRightAboveStartFrame, RadarRightBelowStartFrame),
            _ => (RadarDownLeftStartFrame, RadarDownRightStartFrame),
        };
        _radarAnimation.Construct(_direction, isAboveOrLeft: true, frame, null);
        other._radarAnimation.Construct(_direction, isAboveOrLeft: false, otherFrame, _radarAnimation);
        if (_direction.IsVertical())
            other.SetSortingOrder(SortingOrder);
        if (InfoOnly)
            other._radarAnimation.PlayEffect();
    }

    public override void PlayRadar(int repeat)
    {
        var isLeading = Next is not null;
        _radarAnimation.Play(isLeading ? 0 : SecondRadarDelayTime, repeat);
        if (isLeading)
            SoundTracker.PlaySound(SoundFactory.RadarRotate, SoundStep);
    }

    public override void StopRadar() => _radarAnimation.Stop();

    protected override void OnUnlinked() => ((RadarTruck)Next!)._radarAnimation.RemoveEffect();
}

public static partial class Configs
{
    public const int RadarTruckScore = 150;
}
