using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoCar(Car car) : InfoVehicle(car), IDestroyable
    {
        public Car Car => car;

        /// <summary>With one it stays when its run matches.</summary>
        public InfoLocker? InfoLocker { get; set; }

        public InfoSleeper? InfoSleeper { get; set; }

        public override void OnLayout()
        {
            base.OnLayout();
            car.SetTrigger(Triggers.Normal, isForce: false);
        }

        /// <summary>Null for a locked car.</summary>
        public ActionX? OnMatching() => InfoLocker is null ? CallFunc.Create(car.PlayMatching) : null;

        public float OnDestroyed()
        {
            InfoLocker?.OnDestroyed();
            InfoSleeper?.OnDestroyed();
            return car.InfoOnDestroyed();
        }
    }
}
