using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <content>The pass, and how each of its steps begins: a hand presses a deployer, and the queue's car goes in.</content>
    public abstract partial class InfoController
    {
        /// <summary>The hand rests on the deployer for twice this.</summary>
        private const float HalfHoldTime = 0.75f * MainGame.DeployHighlightDuration;

        /// <summary>In the order in which their steps were built.</summary>
        private readonly List<InfoVehicle> _deployed = [];

        /// <summary>Shows the start and plays the steps. Each is a list of actions with one deploy, and waits for its car.</summary>
        protected ActionX CreateTutorial(params ActionX[][] steps)
        {
            if (steps.Length != _moveCars.Length
                || !_deployed.Select(static vehicle => vehicle.CarType).SequenceEqual(_moveCars.Select(static car => car.CarType)))
            {
                throw new InvalidOperationException("The queue doesn't hold the cars that the steps deploy.");
            }
            return Sequence.Create(steps.SelectMany((step, index) => step.Prepend(NextStep(index))).Prepend(Layout()).ToArray());
        }

        private CallFunc Layout() => CallFunc.Create(() =>
        {
            foreach (var entity in _entities)
            {
                if (entity.LayoutEnabled)
                    entity.OnLayout();
            }
            _moveController!.Moves = _moveCars.Length;
        });

        private CallFuncTrigger NextStep(int index) => CallFuncTrigger.Create(ready => _moveController!.SpawnCar(_moveCars[index], ready));

        /// <summary>The vehicle stays hidden until the queue's car lands on it.</summary>
        /// <param name="endCell">Where the frame of its lane ends; null for where the things, as they were placed, would stop it.</param>
        protected ActionX Deploy(InfoVehicle vehicle, InfoCell? endCell)
        {
            vehicle.LayoutEnabled = false;
            _deployed.Add(vehicle);
            var cell = vehicle.Cell;
            var direction = cell.GetDeployer()!.Direction;
            endCell ??= _board.GetEndCell(cell, direction, SpecialCarType.None);
            var handTime = _handAnimator.GetLength(nameof(Triggers.TouchHint)) + HalfHoldTime;
            return Sequence.Create(
                CallFunc.Create(() =>
                {
                    _hand.transform.Position = cell.Position;
                    // At the right edge it would reach out of a narrow window.
                    _hand.transform.LocalScale = new Vector3(direction == Left ? -1 : 1, 1, 1) / _board.CellScale;
                    _hand.SetActive(true);
                    _handAnimator.SetTrigger(Triggers.TouchHint);
                    _hand.DelayCallFunc(handTime, () => _hand.SetActive(false));
                }),
                Delay.Create(HintController.TouchDelay),
                CallFunc.Create(() =>
                {
                    SoundManager.PlaySound(SoundFactory.ClickButton);
                    _handAnimator.enabled = false;
                    _deployHighlight.OnTouchPressed(cell, _board.GetLastCell(cell, direction), direction,
                        EffectFactory.Instance!.GetDeployBackgroundColor(vehicle.Color));
                    _deployHighlight.OnTouchHold(cell, endCell, direction);
                }),
                Sequence.Create(HalfHoldTime, () => _handAnimator.enabled = true),
                Sequence.Create(HalfHoldTime, _deployHighlight.OnTouchReleased),
                CallFuncTrigger.Create(landed => _moveController!.Deploy(cell.Position, () =>
                {
                    _moveController.Moves--;
                    SoundManager.PlaySound(vehicle.DeploySound);
                    vehicle.ResetPosition();
                    vehicle.SetShow(true);
                    landed();
                })));
        }

        protected ActionX Deploy(InfoVehicle vehicle, int endRow, int endColumn)
            => Sequence.Create(Deploy(vehicle, _board.GetCell(endRow, endColumn)), Move(vehicle, endRow, endColumn));

        /// <summary>The car brakes where it ends, and rests for a moment.</summary>
        protected ActionX DeployAndStop(InfoCar car, int endRow, int endColumn)
            => Sequence.Create(Deploy(car, null), Move(car, endRow, endColumn, isExit: false));

        /// <summary>It drives to its end car and turns into it.</summary>
        protected ActionX Deploy(InfoRainbowBus bus)
        {
            var end = bus.EndCar.Cell;
            return Sequence.Create(
                DeploySpecialCar(bus, end),
                Move(bus, end.Row, end.Column),
                CallFuncTrigger.Create(changed =>
                {
                    SoundManager.PlaySound(SoundFactory.JokerStop);
                    var picture = bus.Sprite;
                    bus.EndCar.SetShow(true);
                    bus.SetShow(false);
                    Car.PlayChangeColorAction(end.Position, picture, bus.Direction, EffectFactory.Instance!.JokerChange,
                        isInfo: true, changed);
                }));
        }

        protected ActionX Deploy(InfoTowTruck truck, int endRow, int endColumn) => Sequence.Create(
            DeploySpecialCar(truck, _board.GetCell(endRow, endColumn)!),
            Move(truck, endRow, endColumn),
            CallFunc.Create(truck.OnDamage),
            Delay.Create(ShortPause));

        /// <summary>It drives through its whole lane and off the board.</summary>
        protected ActionX Deploy(InfoPoliceCar car)
        {
            var end = car.Cell;
            while (_board.GetNeighbourCell(end, car.Direction) is { } next)
                end = next;
            return Sequence.Create(
                DeploySpecialCar(car, end),
                Move(car, car.CellPosition, _board.GetExitPosition(end.Position, car.Direction, 2, 0.1f)),
                Delay.Create(LongPause));
        }

        private ActionX DeploySpecialCar(InfoVehicle vehicle, InfoCell endCell)
            => Sequence.Create(Deploy(vehicle, endCell),
                () => _info.PlayEffect(EffectFactory.Instance!.PutSpecialCar, vehicle.CellPosition));
    }
}
