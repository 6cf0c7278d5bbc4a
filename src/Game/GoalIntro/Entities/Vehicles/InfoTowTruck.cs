using System.Numerics;

namespace Nimbril;

public sealed partial class Info
{
    /// <param name="towTruck">It waits on a deployer.</param>
    /// <param name="behindCar">The car that it tows away, if any.</param>
    public sealed class InfoTowTruck(Clown towTruck, InfoCar? behindCar) : InfoVehicle(towTruck)
    {
        public override CarType CarType => CarType.Clown;

        public int BehindCarCount => behindCar is null ? 0 : 1;

        /// <summary>Behind its deployer, far enough for the towed car to be off the board as well.</summary>
        public Vector3 ExitPosition
            => InfoBoard.Instance.GetExitPosition(CellPosition, Direction.Reverse(), 1 + BehindCarCount, 0.1f);

        public void OnDamage() => towTruck.InfoOnDamage();

        public void OnStartMoveOut()
        {
            towTruck.SetMaskEnabled(true);
            if (behindCar is null)
                return;
            Instance!.ShowScore(behindCar.Score, behindCar.Position);
            behindCar.Entity.SetMaskEnabled(true);
            behindCar.Entity.transform.SetParent(towTruck.transform);
        }

        public void OnMoveOutFinished() => behindCar?.Entity.transform.SetParent(towTruck.transform.Parent);

        protected override void OnReset()
        {
            base.OnReset();
            towTruck.SetMaskEnabled(false);
            behindCar?.Entity.SetMaskEnabled(false);
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTowTruck CreateTowTruck(int row, int column, Direction direction, InfoCar? behindCar = null)
            => Add(new InfoTowTruck(_board.CreateClown(row, column, direction, isInfo: true), behindCar));
    }
}
