using System.Numerics;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <content>Drives. Nothing ever changes its cell: without a given start, a drive begins where the vehicle was placed.</content>
    public abstract partial class InfoController
    {
        private const float ChangeDirectionDelay = 0.1f;
        private const float MoveOutDelay = 0.1f;
        private const float ShortPause = 0.2f;
        private const float LongPause = 0.5f;

        /// <summary>How far a leaving vehicle drives beyond the last cell, in cells.</summary>
        private const float ExitDistance = 0.75f;

        protected ActionX Move(InfoVehicle vehicle, int endRow, int endColumn, Direction endDirection = Direction.None)
            => Move(vehicle, vehicle.CellPosition, _board.GetCellPosition(endRow, endColumn), endDirection);

        protected ActionX Move(
            InfoVehicle vehicle, int startRow, int startColumn, int endRow, int endColumn, Direction endDirection = Direction.None)
            => Move(vehicle, _board.GetCellPosition(startRow, startColumn), _board.GetCellPosition(endRow, endColumn), endDirection);

        private static ActionX Move(InfoVehicle vehicle, Vector3 start, Vector3 end, Direction endDirection = Direction.None)
        {
            vehicle.LastPosition = end;
            return Sequence.Create(
                CallFunc.Create(vehicle.OnStartMove),
                Actions.Move.Create(vehicle.GameObject, start, end, Vector3.Distance(start, end) / vehicle.Speed, Easers.SineIn),
                endDirection == Direction.None
                    ? CallFunc.Create(vehicle.OnMoveFinished)
                    : Sequence.Create(ChangeDirectionDelay, () => vehicle.OnMoveFinished(endDirection)));
        }

        /// <summary>A car brakes at the end, or scores there and leaves the board.</summary>
        protected ActionX Move(InfoCar car, int endRow, int endColumn, bool isExit) => Sequence.Create(
            Move(car, endRow, endColumn),
            isExit
                ? Exit(car, car.ScoreColor, isSmall: false)
                : Sequence.Create(CallFunc.Create(() => car.Car.SetTrigger(Triggers.Stop2, isForce: false)), Delay.Create(ShortPause)));

        /// <summary>Goes on from where the vehicle's last drive has ended.</summary>
        protected ActionX Move2(InfoVehicle vehicle, int endRow, int endColumn, bool isExit)
        {
            var drive = Move(vehicle, vehicle.LastPosition, _board.GetCellPosition(endRow, endColumn));
            return isExit ? Sequence.Create(drive, Exit(vehicle, null, isSmall: true)) : drive;
        }

        private ActionX Exit(InfoVehicle vehicle, DoubleColor? scoreColor, bool isSmall)
        {
            var (start, distance) = (vehicle.LastPosition, ExitDistance * _board.CellSize);
            return Sequence.Create(
                CallFunc.Create(() => _info.ShowScore(vehicle.Score, scoreColor, start, isSmall)),
                PlaySound.Create(SoundFactory.CarExit),
                Actions.Move.Create(vehicle.GameObject, start, start + vehicle.Direction.GetDeltaPosition(distance),
                    distance / vehicle.Speed),
                Hide(vehicle),
                Delay.Create(ShortPause));
        }

        /// <summary>It backs out the way it came, with the car that it tows.</summary>
        protected static ActionX MoveOut(InfoTowTruck truck) => Sequence.Create(
            Sequence.Create(MoveOutDelay, truck.OnStartMoveOut),
            Move(truck, truck.LastPosition, truck.ExitPosition),
            CallFunc.Create(truck.OnMoveOutFinished),
            Delay.Create(LongPause));

        /// <summary>Deploys the police car. Each hit comes when it has crossed the column or row with that index.</summary>
        protected ActionX MoveDamage(InfoPoliceCar car, params (int Index, Callback Hit)[] hits)
        {
            var tracker = MoveDamageController.Create(car.GameObject.transform, _board, car.Direction, _board.CellSize, index =>
            {
                foreach (var hit in hits)
                {
                    if (hit.Index == index)
                        hit.Hit();
                }
            });
            return Parallel.CreateOne(Deploy(car), Sequence.Create(CallFunc.Create(tracker.Reset), CallFuncLoop.Create(tracker.Update)));
        }
    }
}
