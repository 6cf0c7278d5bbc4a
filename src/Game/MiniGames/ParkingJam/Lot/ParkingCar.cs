using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Waits in its lane, drives to a parking, and vanishes there with two of its colour.</summary>
public sealed class ParkingCar : Component
{
    private const float PressedScale = 1.1f;
    private const float VanishTime = 0.5f;

    private SpriteRenderer _carRenderer = null!;
    private Animator _animator = null!;
    private Sprite? _upCar;
    private Sprite? _rightCar;
    private Vector2 _touchSize;
    private Vector3 _prevPos;
    private ActionBehaviour? _runAction;

    public EntityColor Color { get; private set; }

    /// <summary>Only the front car of a lane is.</summary>
    public bool Interactable { get; set; }

    public bool Pressed { get; private set; }

    /// <summary>Counted from the back: the last line is 1.</summary>
    public int LineId { get; set; }

    public int ColumnIndex { get; set; }

    /// <summary>The car that was put in front of it in its lane; that one may have left.</summary>
    public ParkingCar? PrevCar { get; private set; }

    /// <summary>The car behind it in its lane.</summary>
    public ParkingCar? NextCar
    {
        get;
        set
        {
            field = value;
            value?.PrevCar = this;
        }
    }

    public ParkingCar LastCar => NextCar?.LastCar ?? this;

    public int SortingOrder { get => _carRenderer.SortingOrder; set => _carRenderer.SortingOrder = value; }

    public void Construct(EntityColor color, Vector2 touchSize)
    {
        (Color, _touchSize) = (color, touchSize);
        (_upCar, _rightCar) = (ParkingJamAssetBundle.GetUpCar(color), ParkingJamAssetBundle.GetRightCar(color));
        Face(Direction.Up, 0);
    }

    public bool Contains(Vector3 point)
        => Vector3.Abs(point - transform.Position) is var away && away.X <= _touchSize.X / 2 && away.Y <= _touchSize.Y / 2;

    public void OnPressed() => SetPressed(true);

    public void OnReleased() => SetPressed(false);

    private void SetPressed(bool isPressed)
    {
        Pressed = isPressed;
        transform.SetScale(isPressed ? PressedScale : 1);
        _animator.SetTrigger(isPressed ? Triggers.Ready : Triggers.Normal);
    }

    public void Run(Vector3Controller moveController, Callback callback, UpdateType updateType = UpdateType.Update)
    {
        if (Pressed)
            OnReleased();
        SoundManager.PlaySound(ParkingJamConfig.CarRun);
        _prevPos = transform.Position;
        var drive = Parallel.CreateOne(Move.Create(this, moveController), CallFuncLoop.Create(UpdateDirection));
        _runAction = this.PlayAction(Sequence.Create(drive, () =>
        {
            _runAction = null;
            // A long frame may have skipped the end of the curve, where it turns upwards.
            Face(Direction.Up, 0);
            _animator.SetTrigger(Triggers.Stop);
            callback();
        }), updateType);
    }

    /// <summary>It stays where it is, and the drive never calls back.</summary>
    public void StopRun()
    {
        _runAction?.Stop();
        _runAction = null;
    }

    public void SetPaused(bool paused) => _runAction?.SetPaused(paused);

    private void UpdateDirection()
    {
        var (heading, tilt) = GetHeading((transform.Position - _prevPos).AsVector2());
        _prevPos = transform.Position;
        Face(heading, tilt);
    }

    /// <summary>The side from which a car is seen on such a step, and by how many degrees that picture is turned.</summary>
    public static (Direction Heading, float Tilt) GetHeading(Vector2 step)
    {
        const float change = ParkingJamConfig.CarChangeAngle;
        var angle = float.RadiansToDegrees(MathF.Atan2(step.Y, step.X));
        return step switch
        {
            { X: 0 } => (Direction.Up, 0),
            { X: > 0 } when angle < change => (Direction.Right, angle),
            { X: < 0, Y: <= 0 } => (Direction.Left, 0),
            { X: < 0 } when angle > 180 - change => (Direction.Left, angle - 180),
            _ => (Direction.Up, angle - 90),
        };
    }

    private void Face(Direction heading, float tilt)
    {
        (_carRenderer.Sprite, _carRenderer.FlipX) = (heading == Direction.Up ? _upCar : _rightCar, heading == Direction.Left);
        transform.LocalAngle = tilt;
    }

    public void OnMatched()
    {
        _animator.SetTrigger(Triggers.Matching);
        var (position, parent) = (transform.Position, transform.Parent);
        ParkingJamController.Instance!.DelayCall(ParkingJamConfig.MatchingEffectDelayTime, () =>
        {
            // The demonstration may have been closed meanwhile.
            if (!parent.Exists())
                return;
            var burst = ParkingJamAssetBundle.MatchingEffectPrefab.Copy(parent).With<AutoDestroyParticleSystem>();
            burst.transform.Position = position;
            EffectHelper.SetEmblems(burst, Color);
        });
        this.DelayCallFunc(VanishTime, gameObject.Destroy);
    }

    [Template(ParkingJamAssetBundle.Folder + "Car")]
    internal sealed class Layout : Template
    {
        private const string Body = "Body";

        private static readonly Clip[] _clips =
        [
            new(nameof(Triggers.Normal), fade: 0.08f) { { Body, ClipProperty.Y, "0:0 0.1:0" } },
            new(nameof(Triggers.Ready), loops: true)
            {
                { Body, ClipProperty.Y, "0:0 0.16:0.12 0.32:0" },
                { Body, ClipProperty.ScaleY, "0:0.93 0.16:1.05 0.32:0.93" },
            },
            new(nameof(Triggers.Stop), then: nameof(Triggers.Normal))
            {
                { Body, ClipProperty.ScaleX, "0:1 0.05:1.08 0.15:1" },
                { Body, ClipProperty.ScaleY, "0:1 0.05:0.9 0.15:1" },
            },
            new(nameof(Triggers.Matching))
            {
                { Body, ClipProperty.Y, "0:0 0.1:0 0.24:0.18 0.36:0.1" },
                { Body, ClipProperty.ScaleX, "0:1 0.1:1.1 0.22:0.95 0.36:1.15 0.44:0" },
                { Body, ClipProperty.ScaleY, "0:1 0.1:0.88 0.22:1.1 0.36:1.15 0.44:0" },
            },
        ];

        public override void Build(GameObject root)
        {
            var car = root.AddComponent<ParkingCar>();
            car._carRenderer = root.Child(Body).Scaled(1.12f).AddComponent<SpriteRenderer>();
            (car._carRenderer.SortingOrder, car._carRenderer.IsMasked) = (ParkingOrders.Car, true);
            car._animator = root.AddComponent<Animator>();
            car._animator.Clips.AddRange(_clips);
        }
    }
}
