using System;
using System.Globalization;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Shows the car whose move it is and the moves that are left, and sends the car in.</summary>
public sealed class MoveController : Component
{
    private const int FewMoves = 5;

    private const float SlideTime = 0.2f;
    private const float SettleTime = 0.1f;

    /// <summary>Where a car comes from, seen from its stand.</summary>
    private const float GarageOffset = -170, QueueOffset = 120;

    /// <summary>It is so small there.</summary>
    private const float ComingScale = 0.55f;

    private const float SettleDistance = 10;

    /// <summary>With it a car of the board is as large as the one that waits.</summary>
    private const float WaitingScale = 1.5f;

    /// <summary>From this size on a car pops out of the deployer.</summary>
    private const float LandingScale = 0.6f;

    private static readonly Curve _squash = "0:1 0.4:0.9 0.75:1.03 1:1";
    private static readonly Curve _stretch = "0:1 0.4:1.08 0.75:0.98 1:1";

    private static readonly SpeedData _deploySpeed = new(24, 0.2f, 0.45f);

    /// <summary>The way of a flight bends a cell above its higher end, and a cell and a half before it.</summary>
    private static readonly Vector2 _deployBend = new(-2.5f, 2);

    private readonly MoveCarData _moveCar = new();
    private ParticleSystemPoolItem? _deployCar;
    private ActionBehaviour? _rollingUp;
    private int _moves;

    /// <summary>The picture of the waiting car.</summary>
    public Image Car { get; set; } = null!;

    public UiText MovesText { get; set; } = null!;

    /// <summary>The queue of a demonstration has none.</summary>
    public MovesWarning? Warning { get; set; }

    public int Moves
    {
        get => _moves;
        set
        {
            if (value < _moves)
                Entity.PlayHighlight(MovesText.gameObject);
            // The moves that a win leaves run down into the score: nothing to warn of. A puzzle has few from the start.
            Warning?.IsOn = value <= FewMoves && !MainGame.Instance.IsEnded && !MainGame.Instance.GameController.IsPuzzle;
            if (Warning is { IsOn: true } && value < _moves)
                SoundManager.PlaySound(SoundFactory.GetFewMoves(FewMoves - value));
            _moves = value;
            MovesText.Text = value.ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Where the waiting car stands, in the world.</summary>
    public Vector3 CarPosition => Flat(Car.transform.Position);

    /// <summary>Of the number of moves, in the world.</summary>
    public Vector3 MovesPosition => Flat(MovesText.transform.Position);

    public Vector3 CenterPosition => Flat(transform.Position);

    public MoveCarData MoveCar => _moveCar;

    public EntityColor CarColor => _moveCar.CarType.IsColorCar() ? _moveCar.CarType.GetEntityColor() : EntityColor.None;

    private static Vector3 Flat(Vector3 position) => position with { Z = 0 };

    public void Construct(int moves)
    {
        Moves = moves;
        Car.gameObject.SetActive(false);
    }

    /// <summary>Comes out of the garage or the queue; calls back when it stands.</summary>
    public void SpawnCar(MoveCarData moveCar, Callback? callback)
    {
        Show(moveCar);
        var place = Car.transform.LocalPosition;
        var offset = moveCar.SourceType == MoveCarSourceType.Garage ? GarageOffset : QueueOffset;
        var start = place + new Vector3(offset, 0, 0);
        var beyond = place - new Vector3(MathF.CopySign(SettleDistance, offset), 0, 0);
        _rollingUp = Car.gameObject.PlayAction(Sequence.Create(
            Parallel.Create(
                Move.Create(Car.gameObject, start, beyond, SlideTime, Easers.SineOut, true),
                Scale.Create(Car.gameObject, ComingScale, 1, SlideTime, Easers.SineOut)),
            Parallel.Create(
                Move.Create(Car.gameObject, beyond, place, SettleTime, true),
                Scale.Create(Car.gameObject, FloatController.CreateAnimationCurve(_squash, SettleTime),
                    FloatController.CreateAnimationCurve(_stretch, SettleTime))),
            CallFunc.Create(callback)));
    }

    /// <summary>Another car stands there at once.</summary>
    public void SetCar(MoveCarData moveCar)
    {
        Show(moveCar);
        Entity.PlayHighlight(Car.gameObject);
    }

    private void Show(MoveCarData moveCar)
    {
        EndRollingUp();
        _moveCar.Set(moveCar);
        Car.Sprite = EntityFactory.Instance!.GetCars(moveCar.CarType)?.Right;
        Car.gameObject.SetActive(true);
    }

    /// <summary>A car that is taken or replaced on its way jumps to the stand: the next one stops where this one stood.</summary>
    private void EndRollingUp() => _rollingUp.OrNull()?.Stop(forceEnd: true);

    public float GetDeployDuration(Vector3 end)
        => _deploySpeed.GetTime(Helper.GetQuadBezierLength(CarPosition, end, GetDeployBend(CarPosition, end)));

    private static Vector3 GetDeployBend(Vector3 start, Vector3 end)
        => start.Y < end.Y ? Helper.GetQuadBezierControlPos(start, end, _deployBend)
            : Helper.GetQuadBezierControlPos(end, start, _deployBend);

    /// <summary>The car leaves its stand and flies to the deployer; calls back when it lands.</summary>
    public void Deploy(Vector3 end, Callback callback)
    {
        EndRollingUp();
        Car.gameObject.SetActive(false);
        _deployCar = CreateDeployCar(_moveCar.CarType, CarPosition, end, -1, () =>
        {
            StopDeploy();
            callback();
        }, _moveCar.CarType.IsColorCar() ? LandingScale : 1);
    }

    /// <summary>A car in flight vanishes, and never lands.</summary>
    public void StopDeploy()
    {
        _deployCar?.GameObject.StopAllActions();
        EffectHelper.ReturnDeployCar(ref _deployCar);
    }

    /// <summary>A car in flight on a bent way; a negative duration follows from the distance.</summary>
    public ParticleSystemPoolItem? CreateDeployCar(
        CarType carType, Vector3 start, Vector3 end, float duration, Callback callback, float endScale = 1)
    {
        if (duration < 0)
            duration = GetDeployDuration(end);
        var item = EffectHelper.CreateDeployCar(start, EntityFactory.Instance!.GetCars(carType)!,
            carType.IsColorCar() ? carType.GetEntityColor() : EntityColor.None, Direction.Right);
        if (item is null)
        {
            callback();
            return null;
        }
        var waitingScale = WaitingScale * transform.Scale.X * Sprite.DefaultPixelsPerUnit;
        item.GameObject.PlayAction(Scale.Create(item.GameObject, waitingScale, endScale, duration, Easers.SineInOut));
        item.GameObject.PlayAction(Sequence.Create(
            QuadBezierMove.Create(item.GameObject, end, GetDeployBend(start, end), duration, EaseType.Linear), callback));
        return item;
    }

    /// <param name="isAboveCanvas">Also in front of what a lesson points with.</param>
    public void SetSortingOrderAboveOverlay(bool isAboveCanvas)
        => gameObject.OverrideUISortingOrder(isAboveCanvas ? SortingOrders.UIAboveCanvasOverlay : SortingOrders.UIAboveTutorialOverlay);

    /// <summary>Back among the other controls, until the next step of the lesson.</summary>
    public void ResetSortingOrder() => GetComponent<Canvas>()?.OverridesSorting = false;

    /// <summary>Back for good.</summary>
    public void RemoveSortingOrder() => GetComponent<Canvas>()?.Destroy();

    /// <summary>The moves that are left go in as police cars.</summary>
    public void OnStartSpawnPolicCar() => SetCar(new MoveCarData(CarType.PoliceCar));

    public void OnSpawnPoliceCarFinished() => Car.gameObject.SetActive(false);
}
