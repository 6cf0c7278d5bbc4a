/*
 * Lets a demo damage a vehicle and collect it, and gives controllers the methods that create such
 * vehicles. Those methods ask _board for an entity with isInfo set, and CreateVehicleTarget wraps
 * it and registers it through Add. Collecting turns the vehicle to the right and runs the
 * controller's Collect on it; a reset brings back the vehicle's state and its alpha.
 */
using Engine;
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A vehicle that a goal counts.</summary>
    public class InfoVehicleTarget(Vehicle vehicle) : InfoVehicle(vehicle), IDamageable
    {
        /// <summary>
        /// Field initialisers run before the base constructor, so the adapter is made before
        /// InfoOnStart is called on the vehicle.
        /// </summary>
        private readonly ColorAdapter _colorAdapter = ColorAdapter.Create(vehicle);

        public float OnDamaged() => Vehicle.InfoOnDamaged();

        /// <summary>It is seen from the side, and then faces again as it did when this was built.</summary>
        public virtual ActionX OnCollect()
        {
            // Read when the action is built, not when it runs: an ambulance that faces Down is
            // turned Right for the collecting and back to Down after it. A reset would not turn it
            // back.
            var direction = Direction;
            return Sequence.Create(OnCollect2(), () => Direction = direction);
        }

        /// <summary>It keeps facing right.</summary>
        public ActionX OnCollect2() => Sequence.Create(
            CallFunc.Create(() =>
            {
                Direction = Right;
                Vehicle.InfoOnCollect();
            }),
            InfoController.Collect(this));

        protected override void OnReset()
        {
            base.OnReset();
            _colorAdapter.ResetAlpha();
        }
    }

    public abstract partial class InfoController
    {
        private InfoVehicleTarget CreateVehicleTarget(Vehicle vehicle) => Add(new InfoVehicleTarget(vehicle));

        protected InfoVehicleTarget CreateAmbulance(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreateAmbulance(row, column, direction, isInfo: true));

        protected InfoVehicleTarget CreateFireTruck(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreateFireTruck(row, column, direction, isInfo: true));

        protected InfoVehicleTarget CreateBatteryCar(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreateBatteryCar(row, column, direction, isInfo: true));

        protected InfoVehicleTarget CreateGarbageTruck(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreateGarbageTruck(row, column, direction, isInfo: true));

        protected InfoVehicleTarget CreateRadarTruck(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreateRadarTruck(row, column, direction, isInfo: true));

        protected InfoVehicleTarget CreateRadarTruck2(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreateRadarTruck2(row, column, direction, isInfo: true));

        protected InfoVehicleTarget CreatePizzaCar(int row, int column, Direction direction)
            => CreateVehicleTarget(_board.CreatePizzaCar(row, column, direction, isInfo: true));

        /// <summary>
        /// The shop is neither wrapped nor passed to Add, and the caller gets no handle to use in a
        /// step.
        /// </summary>
        protected void CreatePizzaShop(int row, int column, Direction direction)
            => _board.CreatePizzaShop(row, column, direction, isInfo: true).OnPlay(isTutorial: true);

        protected InfoVehicleTarget CreatePickupTruck(int row, int column, EntityColor color, Direction direction)
            => CreateVehicleTarget(_board.CreatePickupTruck(row, column, color, direction, isInfo: true));

        protected InfoVehicleTarget CreateRaceCar(int row, int column, Path path)
        {
            // Road and car get the same path, so the track on show is the one that the car is
            // built with.
            CreateRoad(EntityFactory.Instance!.RaceCarRoad, path);
            return CreateVehicleTarget(_board.CreateRaceCar(row, column, path, isInfo: true));
        }

        protected InfoVehicleTarget CreateBus(Path path)
        {
            // The caller gives no cell, as the bus stands where its path begins: row 2, column 4
            // for a path from (2, 4) to (5, 4).
            path.GetStartCell(out var row, out var column);
            CreateRoad(EntityFactory.Instance!.BusRoad, path);
            return CreateVehicleTarget(_board.CreateBus(row, column, path, isInfo: true));
        }

        /// <summary>
        /// Serves race car and bus alike, so both templates are created as a RaceCarRoad.
        /// </summary>
        private void CreateRoad(GameObject template, Path path)
        {
            var road = template.Create<RaceCarRoad>(_board.transform)!;
            road.Construct(_board, path);
            road.SortingOrder += SortingOrders.InfoStart;
        }
    }
}
