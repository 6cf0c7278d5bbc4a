using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>The way of a car: straight out of its lane, across, and up into the parking.</content>
public sealed partial class ParkingBoard
{
    private const float CurveStep = 0.01f;

    private readonly Queue<LineRenderer> _paths = [];
    private int _carSortingOrder = ParkingOrders.Car;

    /// <summary>The front car of a lane leaves it at once, and the one behind takes its place.</summary>
    /// <param name="onParked">The parking has taken it.</param>
    public void Send(ParkingCar car, Parking parking, Callback onParked)
    {
        TopCars[car.ColumnIndex] = car.NextCar;
        car.NextCar?.Interactable = true;
        (car.Interactable, car.NextCar, car.SortingOrder) = (false, null, ++_carSortingOrder);
        car.transform.SetParent(transform);

        var slot = parking.GetNextCarPosition();
        var path = CreatePath(car, slot);
        parking.OnCarStartEnter();
        _runningCars.Add(car);
        car.Run(CreateMoveController(car, slot, ParkingJamConfig.CarSpeed), () =>
        {
            _runningCars.Remove(car);
            PushPath(path);
            parking.OnCarEntered(car);
            onParked();
        });
    }

    /// <param name="speed">On a board of scale 1.</param>
    public Vector3Controller CreateMoveController(ParkingCar car, Vector3 endPos, float speed)
    {
        var start = car.transform.Position;
        speed *= _scale;
        return GetBend(start, endPos) is var (control1, control2)
            ? CubicBezierVector3Controller.Create(
                start, control1, control2, endPos, Helper.GetCubicBezierLength(start, control1, control2, endPos, CurveStep) / speed)
            : LerpVector3Controller.Create(start, endPos, Math.Abs(endPos.Y - start.Y) / speed);
    }

    /// <summary>Draws the way in the car's colour, until the line is given back with <see cref="PushPath"/>.</summary>
    public LineRenderer CreatePath(ParkingCar car, Vector3 endPos)
    {
        var (path, start) = (PopPath(), car.transform.Position);
        if (GetBend(start, endPos) is var (control1, control2))
            path.SetPositions(start, control1, control2, endPos, CurveStep);
        else
            path.SetPositions([start, endPos]);
        path.SetColor(EffectFactory.Instance!.GetCarColor(car.Color));
        return path;
    }

    public void PushPath(LineRenderer path)
    {
        path.gameObject.SetActive(false);
        _paths.Enqueue(path);
    }

    private LineRenderer PopPath()
    {
        if (!_paths.TryDequeue(out var path))
        {
            path = ParkingJamAssetBundle.PathPrefab.Copy(transform).GetComponent<LineRenderer>()!;
            path.SetWidth(path.StartWidth * _scale);
        }
        path.gameObject.SetActive(true);
        return path;
    }

    /// <summary>Null for a parking straight ahead.</summary>
    private (Vector3, Vector3)? GetBend(Vector3 start, Vector3 end)
    {
        var y = Math.Min((start.Y + end.Y) / 2, MaxCarControlPosY);
        return Math.Abs(end.X - start.X) < 0.01f ? null : (start with { Y = y }, end with { Y = y });
    }

    [Template(ParkingJamAssetBundle.Folder + "Path")]
    internal sealed class PathLayout : Template
    {
        public override void Build(GameObject root) => root.With<LineRenderer>(static line =>
        {
            line.SetWidth(0.16f);
            (line.SortingOrder, line.IsMasked) = (ParkingOrders.Path, true);
        });
    }
}
