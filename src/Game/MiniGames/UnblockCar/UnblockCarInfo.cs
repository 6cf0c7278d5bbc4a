using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>How to play: a hand moves two cars aside on a small board, and the ambulance drives out.</summary>
public sealed class UnblockCarInfo : InfoBehaviour
{
    private const float BoardY = 1.6f;
    private const float MaxWidth = 7.2f;
    private const float SideRoom = 2.2f;
    private const float TextGap = 1.6f;
    private const float DragSpeed = 5;
    private const float DriveSpeed = 10;
    private const float Pause = 0.2f;

    private UnblockCarBoard _board = null!;
    private Car _ambulance = null!;
    private Car _container1 = null!;
    private Car _container2 = null!;

    public override void Play(Callback? closeCallback)
    {
        base.Play(closeCallback);
        if (UnblockCarBoardController.Instance is { } played)
            Overlay.GetComponent<InfoShade>()!.Hide(played.gameObject);
        var level = new LevelData { CarDatas = [new(2, 1, CarType.Ambulance), new(5, 3, CarType.Car2x1), new(2, 3, CarType.Car1x3)] };
        // A wide window is no higher, and the text needs its room below the board.
        var width = Math.Min(Context.CameraWidth, MaxWidth) - SideRoom;
        _board = UnblockCarConfig.Instance!.BoardPrefab.Copy(transform).At(0, BoardY).GetComponent<UnblockCarBoard>()!;
        _board.Construct(level, Configs.BoardCellSize, Math.Min(width / (level.ColumnCount + 2) / Configs.BoardCellSize, 1));
        (_ambulance, _container1, _container2) = (CreateCar(level.CarDatas[0]), CreateCar(level.CarDatas[1]), CreateCar(level.CarDatas[2]));
        _ambulance.SetMaskInteraction(isMasked: true);
        Reset();
        var size = _board.SizeWithFrame;
        Play(_board.gameObject, size, TextManager2.GetText(TextID2.UnblockCarHowToPlay), _board.Bottom - _board.CellSize - TextGap);
        Log.Info("Demonstration UnblockCar");
    }

    private Car CreateCar(CarData data)
    {
        var car = _board.CreateCar(data.Type);
        car.Construct(data, _board.CellSize);
        return car;
    }

    protected override ActionX CreateAction() => Sequence.Create(
        Drag(_container1, _container1.Row, _container1.Column + 1),
        Drag(_container2, _container2.Row + 1, _container2.Column),
        CallFunc.Create(() => Hand.SetActive(false)),
        MoveCar(_ambulance, _ambulance.Row, _board.ColumnCount + 1, DriveSpeed));

    protected override void Reset()
    {
        foreach (var car in (Car[])[_ambulance, _container1, _container2])
            car.transform.Position = GetCenter(car, car.Row, car.Column);
    }

    private ActionX Drag(Car car, int row, int column) => Sequence.Create(
        CallFunc.Create(() => Hold(car)),
        Sequence.Create(AnimationLengths.HandHold, car.OnPressed),
        Delay.Create(Pause),
        MoveCar(car, row, column, DragSpeed),
        CallFunc.Create(car.OnReleased),
        CallFunc.Create(() => HandAnimator.SetTrigger(Triggers.Release)),
        Delay.Create(AnimationLengths.HandRelease + Pause));

    private void Hold(Car car)
    {
        Hand.transform.SetParent(car.transform);
        Hand.At(0, 0).SetActive(true);
        HandAnimator.SetTrigger(Triggers.Hold);
    }

    private Move MoveCar(Car car, int row, int column, float speed)
    {
        var (start, end) = (GetCenter(car, car.Row, car.Column), GetCenter(car, row, column));
        return Move.Create(car.gameObject, start, end, Math.Min(Vector3.Distance(start, end) / speed, 1));
    }

    private Vector3 GetCenter(Car car, int row, int column)
        => new(_board.GetLeft(column) + car.Width / 2, _board.GetTop(row) - car.Height / 2, 0);
}
