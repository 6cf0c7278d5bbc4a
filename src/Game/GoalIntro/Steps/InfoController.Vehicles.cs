using System;
using Engine;

namespace Nimbril;

public sealed partial class Info
{
    /// <content>Placing vehicles. All that is placed is shown and reset in the order of placing.</content>
    public abstract partial class InfoController
    {
        private T Add<T>(T entity) where T : InfoEntity
        {
            _entities.Add(entity);
            return entity;
        }

        private T AddProp<T>(T prop) where T : IInfoProp
        {
            _props.Add(prop);
            return prop;
        }

        protected InfoCar CreateCar(int row, int column, EntityColor color, Direction direction)
            => Add(new InfoCar(_board.CreateCar(row, column, color, direction, isInfo: true)));

        /// <summary>Cars of one colour, as a rule those that will match.</summary>
        protected InfoCar[] CreateCars(EntityColor color, params (int Row, int Column, Direction Direction)[] places)
            => Array.ConvertAll(places, place => CreateCar(place.Row, place.Column, color, place.Direction));

        protected InfoLocker CreateLocker(InfoCar car, int level)
            => Add(new InfoLocker(_board.CreateLocker(car.Cell.Row, car.Cell.Column, level), car));

        protected InfoSleeper CreateSleeper(InfoCar car) => Add(new InfoSleeper(_board.CreateSleeper(car.Cell.Row, car.Cell.Column), car));

        /// <summary>With the strongest lock, which only a booster breaks at once.</summary>
        protected InfoCar CreateLockedCar(int row, int column, EntityColor color, Direction direction)
        {
            var car = CreateCar(row, column, color, direction);
            CreateLocker(car, 3);
            return car;
        }

        protected InfoCar CreateSleepingCar(int row, int column, EntityColor color, Direction direction)
        {
            var car = CreateCar(row, column, color, direction);
            CreateSleeper(car);
            return car;
        }

        protected InfoPoliceCar CreatePolicecar(int row, int column, Direction direction)
            => Add(new InfoPoliceCar(_board.CreatePoliceCar(row, column, direction, isInfo: true)));

        protected InfoTowTruck CreateTowTruck(int row, int column, Direction direction, InfoCar? behindCar = null)
            => Add(new InfoTowTruck(_board.CreateClown(row, column, direction, isInfo: true), behindCar));

        protected InfoRainbowBus CreateRainbowBus(int startRow, int startColumn, int endRow, int endColumn, EntityColor endColor)
        {
            var direction = _board.GetCell(startRow, startColumn)!.GetDirectionTo(_board.GetCell(endRow, endColumn)!);
            var bus = _board.CreateJoker(startRow, startColumn, direction, isInfo: true);
            var endCar = CreateCar(endRow, endColumn, endColor, direction);
            endCar.LayoutEnabled = false;
            return Add(new InfoRainbowBus(bus, endCar));
        }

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

        protected void CreatePizzaShop(int row, int column, Direction direction)
            => _board.CreatePizzaShop(row, column, direction, isInfo: true).OnPlay(isTutorial: true);

        protected InfoVehicleTarget CreatePickupTruck(int row, int column, EntityColor color, Direction direction)
            => CreateVehicleTarget(_board.CreatePickupTruck(row, column, color, direction, isInfo: true));

        protected InfoVehicleTarget CreateRaceCar(int row, int column, Path path)
        {
            CreateRoad(EntityFactory.Instance!.RaceCarRoad, path);
            return CreateVehicleTarget(_board.CreateRaceCar(row, column, path, isInfo: true));
        }

        protected InfoVehicleTarget CreateBus(Path path)
        {
            path.GetStartCell(out var row, out var column);
            CreateRoad(EntityFactory.Instance!.BusRoad, path);
            return CreateVehicleTarget(_board.CreateBus(row, column, path, isInfo: true));
        }

        private void CreateRoad(GameObject template, Path path)
        {
            var road = template.Create<RaceCarRoad>(_board.transform)!;
            road.Construct(_board, path);
            road.SortingOrder += SortingOrders.InfoStart;
        }

        protected InfoSchoolBus CreateSchoolBus(int row, int column, Direction direction)
            => Add(new InfoSchoolBus(_board.CreateSchoolBus(row, column, direction, isInfo: true)));

        protected InfoLiftTruck CreateLiftTruck(int row, int column, Direction direction, int boxRow, int boxColumn)
            => Add(new InfoLiftTruck(_board.CreateLiftTruck(row, column, direction, isInfo: true),
                _board.CreateLiftTruckBox(boxRow, boxColumn)));

        protected InfoVehicleGroup CreateCommodityTruck(int row, int column, Direction direction)
            => Add(new InfoVehicleGroup(_board.CreateCommodityTruck(row, column, direction, isInfo: true)));

        protected InfoVehiclePart CreateCommodityTruckBox(int row, int column, InfoVehicleGroup truck)
        {
            var box = _board.CreateCommodityTruckBox(row, column);
            ((CommodityTruck)truck.Vehicle).SetBox(box);
            return Add(new InfoVehiclePart(box));
        }

        protected InfoTrain CreateTrain(int row, int column, Direction direction, int length)
            => AddTrain(new InfoTrain(), row, column, direction, length);

        protected InfoTrain CreateTram(int row, int column, Direction direction, int length)
            => AddTrain(new InfoTram(), row, column, direction, length);

        private InfoTrain AddTrain(InfoTrain train, int row, int column, Direction direction, int length)
        {
            train.Construct(_board, row, column, direction, length);
            _entities.AddRange(train.EnteredCarriages);
            return AddProp(train);
        }
    }
}
