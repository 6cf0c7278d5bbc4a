/*
 * Shows a car that may carry a lock or a sleeper. The factories create the car first and then the
 * attachment, whose constructor stores itself in the car's InfoLocker or InfoSleeper. From then on
 * the car consults the lock when matching and takes both along when destroyed, while each
 * attachment is registered as an entity with a reset of its own.
 */
using System;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoCar(Car car) : InfoVehicle(car), IDestroyable
    {
        public Car Car => car;

        /// <summary>With one it stays when its run matches.</summary>
        public InfoLocker? InfoLocker { get; set; }

        /// <summary>
        /// Filled in by the constructor of InfoSleeper; null for a car without one.
        /// </summary>
        public InfoSleeper? InfoSleeper { get; set; }

        public override void OnLayout()
        {
            base.OnLayout();
            // Asks for the normal state at each layout, once the base has done its part.
            car.SetTrigger(Triggers.Normal, isForce: false);
        }

        /// <summary>Null for a locked car.</summary>
        public ActionX? OnMatching() => InfoLocker is null ? CallFunc.Create(car.PlayMatching) : null;

        /// <summary>
        /// Either attachment may be missing. Their times are dropped, and the car's own is
        /// returned.
        /// </summary>
        public float OnDestroyed()
        {
            InfoLocker?.OnDestroyed();
            InfoSleeper?.OnDestroyed();
            return car.InfoOnDestroyed();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoCar CreateCar(int row, int column, EntityColor color, Direction direction)
            => Add(new InfoCar(_board.CreateCar(row, column, color, direction, isInfo: true)));

        /// <summary>Cars of one colour, as a rule those that will match.</summary>
        protected InfoCar[] CreateCars(EntityColor color, params (int Row, int Column, Direction Direction)[] places)
            => Array.ConvertAll(places, place => CreateCar(place.Row, place.Column, color, place.Direction));

        /// <summary>With the strongest lock, which only a booster breaks at once.</summary>
        protected InfoCar CreateLockedCar(int row, int column, EntityColor color, Direction direction)
        {
            var car = CreateCar(row, column, color, direction);
            // The result is not needed, as the new lock has already linked itself to the car.
            CreateLocker(car, 3);
            return car;
        }

        protected InfoCar CreateSleepingCar(int row, int column, EntityColor color, Direction direction)
        {
            var car = CreateCar(row, column, color, direction);
            // Unlike a lock, a sleeper does not make OnMatching return null.
            CreateSleeper(car);
            return car;
        }
    }
}
