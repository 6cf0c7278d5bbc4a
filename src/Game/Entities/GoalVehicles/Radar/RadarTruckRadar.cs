using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The dish of a <see cref="RadarTruck"/>, which turns frame by frame. Frames count from 1, where it faces the viewer.</summary>
public sealed class RadarTruckRadar : Component
{
    private const float FrameDuration = 0.1f;
    private const int FirstMirroredIndex = 6;
    private const float Stopped = -1;

    // Where the beam meets the dish.
    public static readonly Vector3 EffectLeftAboveOffset = new(-0.005f, 0.029f, 0), EffectLeftBelowOffset = new(-0.005f, 0.25f, 0);
    public static readonly Vector3 EffectUpLeftOffset = new(0.313f, 0.102f, 0), EffectUpRightOffset = new(-0.313f, 0.102f, 0);
    public static readonly Vector3 EffectRightAboveOffset = new(-0.008f, 0.035f, 0), EffectRightBelowOffset = new(-0.008f, 0.25f, 0);
    public static readonly Vector3 EffectDownLeftOffset = new(0.309f, 0.103f, 0), EffectDownRightOffset = new(-0.309f, 0.103f, 0);

    private Sprite?[] _pans = [];
    private SpriteRenderer _panRenderer = null!;
    private Transform _effectTransform = null!;
    private EffectTwinsCar? _effect;
    private int _frontSortingOrder;
    private int _currentFrame = 1;
    private int _endFrame = 1;
    private float _delayTime;
    private float _frameTime = Stopped;

    protected override void OnCreated()
    {
        _pans = EntityFactory.Instance!.RadarPans;
        _panRenderer = gameObject.GetChildBFS("Pan")!.GetComponent<SpriteRenderer>()!;
        _effectTransform = gameObject.Child("Focus").transform;
        _frontSortingOrder = _panRenderer.SortingOrder;
    }

    /// <summary>Turns it towards the partner. The dish that is given the other one carries the beam.</summary>
    public void Construct(Direction direction, bool isAboveOrLeft, int startFrame, RadarTruckRadar? other)
    {
        (_currentFrame, _endFrame, _frameTime) = (startFrame, startFrame, Stopped);
        _effectTransform.LocalPosition = direction switch
        {
            Direction.Left => isAboveOrLeft ? EffectLeftAboveOffset : EffectLeftBelowOffset,
            Direction.Up => isAboveOrLeft ? EffectUpLeftOffset : EffectUpRightOffset,
            Direction.Right => isAboveOrLeft ? EffectRightAboveOffset : EffectRightBelowOffset,
            _ => isAboveOrLeft ? EffectDownLeftOffset : EffectDownRightOffset,
        };
        UpdateSprite();
        if (other is null)
            return;
        _effect = LinkedTruck.AddLightning(gameObject, _effectTransform, other._effectTransform);
        _effect.SortingOrder = _frontSortingOrder + 1;
    }

    /// <summary>This many full turns more; the beam follows the last.</summary>
    public void Play(float delay, int repeat)
    {
        while (_currentFrame > _pans.Length && _endFrame > _pans.Length)
            (_currentFrame, _endFrame) = (_currentFrame - _pans.Length, _endFrame - _pans.Length);
        _endFrame += repeat * _pans.Length;
        (_delayTime, _frameTime) = (delay, 0);
    }

    public void Stop()
    {
        (_currentFrame, _frameTime) = (_endFrame, Stopped);
        UpdateSprite();
        _effect?.SetActive(false);
    }

    public void PlayEffect()
    {
        if (_effect is null)
            return;
        _effect.SetActive(true);
        SoundTracker.PlaySound(SoundFactory.RadarDischarge, LinkedTruck.SoundStep);
    }

    /// <summary>The partner has left.</summary>
    public void RemoveEffect()
    {
        _effect?.gameObject.Destroy();
        _effect = null;
    }

    protected override void OnFrame()
    {
        if (_delayTime > 0)
        {
            _delayTime -= Clock.DeltaTime;
            return;
        }
        if (_frameTime < 0 || (_frameTime += Clock.DeltaTime) < FrameDuration)
            return;
        _currentFrame++;
        UpdateSprite();
        _frameTime = _currentFrame < _endFrame ? 0 : Stopped;
        if (_frameTime < 0)
            PlayEffect();
    }

    /// <summary>While it looks away, its post is in front of it.</summary>
    public void UpdateSprite()
    {
        var index = (_currentFrame - 1) % _pans.Length;
        _panRenderer.Sprite = _pans[index];
        _panRenderer.FlipX = index >= FirstMirroredIndex;
        _panRenderer.SortingOrder = index is >= 3 and <= 7 ? _frontSortingOrder - 2 : _frontSortingOrder;
    }
}
