using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The queue waits while a hand shows the first three cars, which fill two parkings.</summary>
internal sealed class TutorialControllerLevel1 : ITutorialController
{
    private const float IdleDelay = 2;

    private readonly ParkingJamController _game = ParkingJamController.Instance!;
    private readonly List<ParkingCar> _cars = [];
    private GameObject _hand = null!;
    private LineRenderer? _path;
    private ActionBehaviour? _handAction;
    private TutorialStep _step;
    private float _idleTime;

    private enum TutorialStep
    {
        None,
        MoveCar,
        MoveCar2,
        MoveCar3,
    }

    private ParkingBoard Board => _game.Board;

    public void OnStartLevel(List<EntityColor> parkingColors, List<int> parkedCounts, List<EntityColor> carColors)
    {
        parkedCounts.AddRange([2, 1]);
        carColors.InsertRange(0, [parkingColors[1], parkingColors[1], parkingColors[0]]);
    }

    public void OnLevelLoaded() => _game.SetCarContainerPosition(0.5f);

    public void OnPlayLevel()
    {
        _hand = TutorialFactory.Instance!.HandPrefab.Copy(Board.transform).Hidden();
        (_game.Interactable, _game.MoveEnabled) = (false, false);
        _cars.AddRange([_game.GetTopCar(0)!, _game.GetTopCar(1)!]);
        _cars.ForEach(static car => car.Interactable = false);
        (ParkingJamTutorial.PlayedTutorialLevel1, _step) = (true, TutorialStep.MoveCar);

        var first = _game.GetTopCar(2)!;
        var place = new Vector3(0, first.transform.Position.Y - 1, 0);
        TutorialHelper.ShowPopup(new(TextManager2.GetText(TextID2.ParkingJamHowToPlay), place, Alignment.TopCenter)
        {
            IsBeside = true,
            ShowDoneCallback = () =>
            {
                MoveCar(first);
                _game.Interactable = true;
            },
            LeaveCallback = Leave,
        });
    }

    /// <summary>The queue starts at once, and the player parks alone.</summary>
    private void Leave()
    {
        StopPointing();
        TutorialHelper.HidePopup(null);
        _cars.ForEach(static waiting => waiting.Interactable = true);
        (_step, _idleTime) = (TutorialStep.None, 0);
        _game.Interactable = _game.MoveEnabled = true;
        Log.Info("Parking jam lesson ended");
    }

    private void MoveCar(ParkingCar car)
    {
        if (Board.GetParking(car)?.GetEnterPosition() is not { } goal)
            return;
        var animator = _hand.GetComponentInChildren<Animator>(includeInactive: true)!;
        _path = Board.CreatePath(car, goal);
        _handAction = _game.PlayAction(Repeat.Create(Sequence.Create(
            CallFunc.Create(() =>
            {
                _hand.SetActive(true);
                _hand.transform.Position = car.transform.Position;
                animator.SetTrigger(Triggers.Hold);
            }),
            Delay.Create(AnimationLengths.HandHold),
            Move.Create(_hand, Board.CreateMoveController(car, goal, ParkingJamConfig.TutorialHandSpeed)),
            CallFunc.Create(() => animator.SetTrigger(Triggers.Release)),
            Delay.Create(1))));
    }

    private void StopPointing()
    {
        _handAction?.Stop();
        if (_path is not null)
            Board.PushPath(_path);
        (_handAction, _path) = (null, null);
        _hand.SetActive(false);
    }

    /// <summary>Any car counts, also one that the hand didn't point at.</summary>
    public void OnStartMoveCar(ParkingCar car)
    {
        if (_step == TutorialStep.None)
            return;
        StopPointing();
        _cars.Remove(car);
        if (_step == TutorialStep.MoveCar)
        {
            TutorialHelper.HidePopup(null);
            _cars.ForEach(static waiting => waiting.Interactable = true);
        }
        (_step, _idleTime) = _step == TutorialStep.MoveCar3 ? (TutorialStep.None, 0) : (_step + 1, IdleDelay);
        _game.MoveEnabled = _step == TutorialStep.None;
        if (_game.MoveEnabled)
            Log.Info("Parking jam lesson ended");
    }

    public void OnSetPaused(bool paused)
    {
        if (_handAction is null)
            return;
        _handAction.SetPaused(paused);
        if (paused)
            _hand.SetActive(false);
        else
            _handAction.Replay();
    }

    public void Update()
    {
        if (_idleTime <= 0)
            return;
        _idleTime = Helper.IsTouchPressed() ? IdleDelay : _idleTime - Clock.DeltaTime;
        if (_idleTime <= 0)
            MoveCar(_cars[^1]);
    }
}
