using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A hand presses a deployer, and a ghost of the waiting car shows what would happen.</summary>
public sealed class HintController : Component
{
    public const float RepeatDelay = 0.5f;
    public const float TouchDelay = 0.5f;
    public const float TouchDelay2 = 1 / 3f;
    public const float CarAlpha = 160 / 255f;

    private const float PressTime = 0.075f;
    private const float ColorChangeTime = 0.05f;
    private const float FadeTime = 0.2f;

    private static readonly SpeedData _driveSpeed = new(8, 0.2f, 1);

    private GameObject _hand = null!;
    private GameObject _touch = null!;
    private GameObject _car = null!;
    private SpriteRenderer _carRenderer = null!;
    private Deployer? _deployer;
    private ActionBehaviour? _deployerAction;
    private ParticleSystemPoolItem? _deployCar;

    public bool Playing => gameObject.ActiveSelf;

    public void Construct()
    {
        var factory = TutorialFactory.Instance!;
        _hand = factory.HandPrefab.Copy(transform).Hidden();
        _hand.GetComponentInChildren<SpriteRenderer>(includeInactive: true)!.SortingOrder = SortingOrders.UIAboveCanvasOverlay;
        _touch = factory.DeployTouchPrefab.Copy(Board.Instance.transform).Hidden();
        // The picture has a parent of its own: its curves play around zero.
        _car = gameObject.Child("Ghost").Hidden();
        _carRenderer = factory.HintCarPrefab.Copy(_car.transform).GetComponent<SpriteRenderer>()!;
        gameObject.SetActive(false);
    }

    /// <param name="start">Where the car flies from.</param>
    /// <param name="repeatCount">Negative for ever.</param>
    /// <param name="skipDeployCar">Only the press, without a ghost.</param>
    /// <param name="isDeploy">The car flies to the deployer, and its ghost is opaque.</param>
    public void Show(CarType carType, Transform start, Cell startCell, Cell endCell, Direction endDirection, int repeatCount,
        bool isShowHand, bool isForceFlip, bool skipDeployCar, bool isDeploy, Callback? callback)
    {
        Stop();
        _deployer = startCell.GetDeployer();
        transform.Position = _touch.transform.Position = startCell.Position;
        gameObject.SetActive(true);
        if (isShowHand)
            _hand.transform.LocalScale = new Vector3(isForceFlip || Board.Instance.IsFlipHand(startCell) ? -1 : 1, 1, 1);
        var (trigger, touchDelay, length) = isShowHand
            ? (Triggers.TouchHint, TouchDelay, HandTemplate.TouchHintLength)
            : (Triggers.TouchHint2, TouchDelay2, HandTemplate.TouchHintLength2);
        var press = Sequence.Create(Delay.Create(touchDelay), CallFunc.Create(Press), Delay.Create(PressTime), CallFunc.Create(Release));
        ActionX cycle;
        if (skipDeployCar)
        {
            ShowHand(Triggers.TouchHintLoop);
            cycle = Sequence.Create(press, Delay.Create(0.1f + length - touchDelay));
        }
        else
        {
            if (isDeploy && _deployer is not null)
                _deployerAction = _deployer.PlayAction(Scale.CreatePingPong(_deployer, 1, 1.2f, 0.5f));
            var drive = CreateDrive(carType, start, startCell, endCell, endDirection, isDeploy);
            cycle = Sequence.Create(CallFunc.Create(() => ShowHand(trigger)), press,
                Delay.Create(MainGameConfig.Instance!.TutorialHintTouchReleaseDelayTime),
                Parallel.Create(drive, Delay.Create(length - touchDelay)), Delay.Create(RepeatDelay));
        }
        this.PlayAction(Sequence.Create(Repeat.Create(cycle, repeatCount), callback));
    }

    private ActionX CreateDrive(CarType carType, Transform start, Cell startCell, Cell endCell, Direction endDirection, bool isDeploy)
    {
        var board = Board.Instance;
        var direction = _deployer?.Direction ?? Direction.Right;
        var place = startCell.Position;
        var alpha = isDeploy ? 1 : CarAlpha;
        List<ActionX> steps = [];
        if (isDeploy)
        {
            var moves = MainGame.Instance.MoveController;
            var flight = moves.GetDeployDuration(place);
            steps.Add(CallFunc.Create(() => _deployCar = moves.CreateDeployCar(
                carType, start.Position with { Z = 0 }, place, flight, StopDeployCar)));
            steps.Add(Delay.Create(flight));
        }
        steps.Add(CallFunc.Create(() =>
        {
            _car.transform.Position = place;
            SetSprite(carType, direction);
            SetAlpha(alpha);
            _car.SetActive(true);
        }));
        steps.Add(isDeploy || direction == Direction.Up
            ? Delay.Create(0.2f)
            : Move.Create(_car, place + 1.1f * Vector3.UnitY, place, 0.1f));
        if (Board.GetDistance(startCell, endCell) is > 0 and var distance)
            steps.Add(Move.Create(_car, place, endCell.Position, _driveSpeed.GetTime(distance), Easers.SineIn));
        if (endDirection != Direction.None)
            steps.Add(CallFunc.Create(() => SetSprite(carType, endDirection)));
        if (carType == CarType.Joker
            && Joker.GetChangeColor(board.GetEndCell(startCell, direction, SpecialCarType.Joker),
                direction) is not EntityColor.None and var color)
        {
            steps.Add(Sequence.Create(ColorChangeTime, () => SetSprite(color.ToCarType(), direction)));
            steps.Add(Delay.Create(ColorChangeTime));
        }
        steps.Add(ActionX.Create(_carRenderer.gameObject, AnimationConfig.CarHint));
        steps.Add(CallFuncFloat.Create(LerpFloatController.Create(alpha, 0, FadeTime), SetAlpha));
        return Sequence.Create(steps);
    }

    private void SetSprite(CarType carType, Direction direction)
    {
        var sprites = EntityFactory.Instance!.GetCars(carType)!;
        if (carType == CarType.Clown)
            Clown.SetSprite(_carRenderer, sprites, direction);
        else
            _carRenderer.SetSprite(sprites, direction);
    }

    private void SetAlpha(float alpha) => _carRenderer.Color = Color.White.WithAlpha(alpha);

    private void ShowHand(int trigger)
    {
        _hand.SetActive(true);
        _hand.GetComponent<Animator>()!.SetTrigger(trigger);
    }

    private void Press()
    {
        SoundManager.PlaySound(SoundFactory.Deploy);
        _deployer.OrNull()?.OnPressed();
        _touch.SetActive(true);
    }

    private void Release()
    {
        _deployer.OrNull()?.OnReleased();
        _touch.SetActive(false);
    }

    private void StopDeployCar() => EffectHelper.ReturnDeployCar(ref _deployCar);

    public void Stop()
    {
        this.StopAllActions();
        _deployerAction.OrNull()?.Stop();
        if (_deployer.Exists())
        {
            _deployer.OnCancelled();
            _deployer.transform.LocalScale = Vector3.One;
        }
        (_deployer, _deployerAction) = (null, null);
        StopDeployCar();
        _hand.SetActive(false);
        _touch.SetActive(false);
        _car.SetActive(false);
        gameObject.SetActive(false);
    }
}
