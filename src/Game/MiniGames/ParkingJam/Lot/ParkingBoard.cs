using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using static Nimbril.ParkingJamConfig;

namespace Nimbril;

/// <summary>A row of parkings, and below it the lanes in which the cars come out of their tunnels.</summary>
public sealed partial class ParkingBoard : Component
{
    /// <summary>At the foot of the board no car is drawn: the tunnels stand there.</summary>
    public const float BottomPadding = 1.2f;

    /// <summary>The template is drawn for this many lanes and parkings.</summary>
    public const int DrawnLanes = 5;

    private readonly List<ParkingCar> _runningCars = [];
    private ActionBehaviour? _freezeAction;
    private float _scale = 1;

    public List<Parking> Parkings { get; } = [];

    /// <summary>The front car of each lane; null for an empty one.</summary>
    public List<ParkingCar?> TopCars { get; } = [];

    /// <summary>All cars in the lanes hang under it.</summary>
    public Transform CarContainer { get; private set; } = null!;

    public SpriteRenderer WarningRenderer { get; private set; } = null!;

    public bool PlayingFreeze => _freezeAction is not null;

    public float MaxCarControlPosY => _maxCurve.Position.Y;
    public float LosePosY => _loseLine.transform.Position.Y;
    public float WarningPosY => _warningMark.Position.Y;
    public float BoosterPosY => _boosterMark.Position.Y;

    /// <summary>Below this the tunnels hide a car.</summary>
    public float TunnelPosY => _tunnels.transform.Position.Y;

    /// <summary>In the world.</summary>
    public Vector2 Size => _background.Size * _scale;

    /// <summary>Of the demonstration's board; ask before it is built.</summary>
    public Vector2 InfoSize => _background.Size - new Vector2(2 * LaneWidth, 2 * CarVerticalDistance);

    /// <param name="parkingColors">From left to right.</param>
    /// <param name="parkedCounts">The cars that stand in the first parkings already.</param>
    /// <param name="carColors">Line by line, the front line first. What doesn't fill a line is left out.</param>
    /// <param name="isTutorial">The lower board of the demonstration.</param>
    public void Construct(IReadOnlyList<EntityColor> parkingColors, IReadOnlyList<int> parkedCounts,
        IReadOnlyList<EntityColor> carColors, int carsPerLine, float scale, bool isTutorial)
    {
        _scale = scale;
        transform.SetScale(scale);
        if (isTutorial)
            Shorten(2 * CarVerticalDistance);
        FitGround(parkingColors.Count, Math.Max(parkingColors.Count, carsPerLine));
        FitLanes(carsPerLine);

        for (var i = 0; i < parkingColors.Count; i++)
        {
            var parking = ParkingJamAssetBundle.ParkingPrefab.Copy(_parkingContainer).At(GetX(i, parkingColors.Count), 0)
                .GetComponent<Parking>()!;
            parking.Construct(parkingColors[i], LaneWidth, scale);
            Parkings.Add(parking);
            for (var parked = 0; i < parkedCounts.Count && parked < parkedCounts[i]; parked++)
                parking.Push(CreateCar(parking.Color, transform));
        }

        var lineCount = carColors.Count / carsPerLine;
        for (var lane = 0; lane < carsPerLine; lane++)
        {
            var front = CreateCar(carColors[lane], CarContainer);
            front.gameObject.At(GetX(lane, carsPerLine), 0);
            (front.ColumnIndex, front.LineId, front.Interactable) = (lane, lineCount, true);
            TopCars.Add(front);
            for (var line = 1; line < lineCount; line++)
                AddCar(lane, carColors[lane + line * carsPerLine]);
        }
    }

    /// <summary>At the end of a lane that isn't empty.</summary>
    public void AddCar(int lane, EntityColor color)
    {
        var last = TopCars[lane]!.LastCar;
        var car = last.NextCar = CreateCar(color, CarContainer);
        car.transform.LocalPosition = last.transform.LocalPosition.Add(0, -CarVerticalDistance);
        (car.ColumnIndex, car.LineId) = (lane, last.LineId - 1);
    }

    /// <summary>The first from the left that takes the car now.</summary>
    public Parking? GetParking(ParkingCar car) => Parkings.Find(parking => parking.EnableToEnter(car));

    public void SetCarsPaused(bool paused) => _runningCars.ForEach(car => car.SetPaused(paused));

    private static float GetX(int index, int count) => (index - (count - 1) / 2f) * LaneWidth;

    private ParkingCar CreateCar(EntityColor color, Transform parent)
    {
        var car = ParkingJamAssetBundle.CarPrefab.Copy(parent).GetComponent<ParkingCar>()!;
        car.Construct(color, new Vector2(CarTouchWidth, CarTouchHeight) * _scale);
        return car;
    }

    private void Shorten(float cut)
    {
        _background.Size -= new Vector2(0, cut);
        _road.Size -= new Vector2(0, cut);
        _top.LocalPosition -= new Vector3(0, cut / 2, 0);
        _bottom.LocalPosition += new Vector3(0, cut / 2, 0);
        _parkingBorder.SetOnly(0.45f, 0.45f, 0.6f);
        _laneDashes.SetHeightOnly(_laneDashes.Height - cut);
        _movingBorder.SetHeightOnly(_movingBorder.Height - cut);
        _snowflakes.transform.LocalPosition += new Vector3(0, cut / 4, 0);
        _snowflakes.AddShapeRectangle(0, -cut);
    }

    private void FitGround(int parkingCount, int columns)
    {
        var cut = LaneWidth * (DrawnLanes - columns);
        _background.Size -= new Vector2(cut, 0);
        _parkingBorder.Width -= cut;
        _snowflakes.AddShapeRectangle(-cut, 0);
        _parkingSnow.transform.LocalScale = new Vector3((float)columns / DrawnLanes, 1, 1);
        _mask.Sprite = Helper.CreateMaskSprite();
        _mask.transform.LocalPosition = new Vector3(0, BottomPadding / 2, 0);
        _mask.transform.LocalScale = new Vector3(_background.Size.X, _background.Size.Y - BottomPadding, 1);
        _parkingDividers.Construct2(parkingCount - 1);
        _parkingDividers.gameObject.SetActive(parkingCount > 1);
    }

    private void FitLanes(int laneCount)
    {
        var cut = LaneWidth * (DrawnLanes - laneCount);
        _loseLine.Width -= cut;
        _loseLineSnow.Width -= cut;
        _movingBorder.Width -= cut;
        foreach (var part in (ReadOnlySpan<SpriteRenderer>)[WarningRenderer, _tunnels, _road])
            part.Size -= new Vector2(cut, 0);
        _tunnelSnow.transform.LocalScale = new Vector3((float)laneCount / DrawnLanes, 1, 1);
        _laneDashes.Construct2(laneCount - 1);
        _laneDashes.gameObject.SetActive(laneCount > 1);
    }

    /// <summary>The snow car drives in, lets it snow for the rest of the level, and drives on.</summary>
    public void PlayFreeze(Callback callback)
    {
        const float driveTime = 0.25f, stopTime = 0.5f;
        var rest = _freeze.transform.LocalPosition;
        var outside = new Vector3(_background.Size.X / 2 + 2, 0, 0);
        _freeze.SetActive(true);
        _freeze.transform.LocalPosition = rest - outside;
        _freezeAction = _freeze.PlayAction(Sequence.Create(
            Move.Create(_freeze, rest - outside, rest, driveTime, Easers.SineIn, local: true),
            CallFunc.Create(LetItSnow),
            Delay.Create(stopTime),
            Move.Create(_freeze, rest, rest + outside, driveTime, Easers.SineOut, local: true),
            () =>
            {
                _freezeAction = null;
                _freeze.Hidden().transform.LocalPosition = rest;
                callback();
            }));
    }

    public void PauseFreeze() => _freezeAction?.SetPaused(true);

    public void ResumeFreeze() => _freezeAction?.SetPaused(false);

    private void LetItSnow()
    {
        SoundManager.PlaySound(SoundFactory.IceAppear);
        foreach (var snow in (ReadOnlySpan<GameObject>)[_loseLineSnow.gameObject, _snowflakes.gameObject, _parkingSnow, _tunnelSnow])
            snow.SetActive(true);
        var spread = LerpFloatController.Create(_loseLineSnow.Sprite!.GetWidth(), _loseLineSnow.Width, 0.3f);
        _loseLineSnow.PlayAction(CallFuncFloat.Create(spread, width => _loseLineSnow.Width = width));
    }
}
