using System;
using System.Collections.Generic;

namespace Nimbril;

public sealed partial class Info
{
    /// <content>Placing targets, obstacles and pads. What covers several cells is placed by its top left one.</content>
    public abstract partial class InfoController
    {
        private InfoTarget CreateTarget(Entity entity) => Add(new InfoTarget(entity));

        /// <summary>Places a target of a goal that takes one hit; null for any other goal.</summary>
        protected Func<int, int, InfoTarget>? GetFuncCreateTarget1Hit(TargetType targetType) => targetType switch
        {
            TargetType.CollectGarbage => CreateGarbage,
            TargetType.CollectPhoneBox => CreatePhoneBox,
            TargetType.CollectTree => CreateTree,
            TargetType.CollectAtomicBarrel => CreateAtomicBarrel,
            TargetType.CollectMailbox => CreateMailbox,
            TargetType.CollectWateringCan => CreateWateringCan,
            TargetType.CollectGasBarrel => CreateGasBarrel,
            TargetType.CollectBox => CreateBox,
            _ => null,
        };

        protected InfoTarget CreateBox(int row, int column) => CreateTarget(_board.CreateBox(row, column));

        protected InfoTarget CreateGarbage(int row, int column) => CreateTarget(_board.CreateGarbage(row, column));

        protected InfoTarget CreatePhoneBox(int row, int column) => CreateTarget(_board.CreatePhoneBox(row, column));

        protected InfoTarget CreateTree(int row, int column) => CreateTarget(_board.CreateTree(row, column));

        protected InfoTarget CreateAtomicBarrel(int row, int column) => CreateTarget(_board.CreateAtomicBarrel(row, column));

        protected InfoTarget CreateMailbox(int row, int column) => CreateTarget(_board.CreateMailbox(row, column));

        protected InfoTarget CreateWateringCan(int row, int column) => CreateTarget(_board.CreateWateringCan(row, column));

        protected InfoTarget CreateGasBarrel(int row, int column) => CreateTarget(_board.CreateGasBarrel(row, column));

        protected InfoTarget CreateTrashCan(int row, int column, EntityColor color)
            => CreateTarget(_board.CreateTrashCan(row, column, color));

        private InfoTargetMultipleHit Add(TargetMultipleHit target) => Add(new InfoTargetMultipleHit(target));

        protected InfoTargetMultipleHit CreateWreck(int row, int column) => Add(_board.CreateWreck(row, column));

        protected InfoTargetMultipleHit CreateGasPump(int row, int column) => Add(_board.CreateGasPump(row, column));

        protected InfoTargetMultipleHit CreateCarryTruck(int row, int column) => Add(_board.CreateCarryTruck(row, column));

        protected InfoTargetMultipleHit CreateSnowman(int row, int column) => Add(_board.CreateSnowman(row, column));

        protected InfoTargetMultipleHit CreateColoredSnowman(int row, int column, EntityColor color)
            => Add(_board.CreateColoredSnowman(row, column, color));

        protected InfoTargetMultipleHit CreateUFO(int row, int column) => Add(_board.CreateUFO(row, column));

        protected InfoTargetMultipleHit CreateScooter(int row, int column) => Add(_board.CreateScooter(row, column));

        protected InfoTargetMultipleHit CreateBalloon(int row, int column) => Add(_board.CreateBalloon(row, column));

        protected InfoTargetMultipleHit CreateStatue(int row, int column) => Add(_board.CreateCarStatue(row, column));

        protected InfoTargetMultipleHit2 CreateStarBox(int row, int column)
            => Add(new InfoTargetMultipleHit2(TargetMultipleHit2.CreateStarBox(_board, row, column)!));

        protected InfoTargetNxM CreateFountain(int row, int column)
            => Add(new InfoTargetNxM(_board.CreateFountain(row, column, isInfo: true)));

        protected InfoTargetNxM CreateFountain1x2(int row, int column, bool isHorizontal)
            => Add(new InfoTargetNxM(_board.CreateFountain1x2(row, column, isHorizontal, isInfo: true)));

        protected InfoTargetNxM CreateBench(int row, int column, Direction direction)
            => Add(new InfoTargetNxM(_board.CreateBench(row, column, direction, isInfo: true)));

        protected InfoTargetToggle CreateConstruction(int row, int column)
            => Add(new InfoTargetToggle(_board.CreateConstruction(row, column, isInfo: true)));

        protected InfoFlowerpot CreateFlowerpot(int row, int column) => Add(new InfoFlowerpot(_board.CreateFlowerpot(row, column)));

        protected InfoMailbox2 CreateMailbox2(int row, int column)
            => Add(new InfoMailbox2(_board.CreateMailbox2(row, column, isInfo: true)));

        protected InfoTargetGroup CreateMiniCooper(int row, int column)
            => Add(new InfoTargetGroup(_board.CreateMiniCooper(row, column, isInfo: true)));

        protected InfoTargetPart CreateMiniCooperDoor(int row, int column)
            => Add(new InfoTargetPart(_board.CreateMiniCooperDoor(row, column)));

        protected InfoTargetPart CreateMiniCooperTire(int row, int column)
            => Add(new InfoTargetPart(_board.CreateMiniCooperTire(row, column)));

        protected InfoFireHydrant CreateFireHydrant(int row, int column, bool isHorizontal)
            => Add(new InfoFireHydrant(_board.CreateFireHydrant(row, column, isHorizontal, isInfo: true)));

        protected InfoBrokenRoad CreateBrokenRoad(int row, int column)
            => Add(new InfoBrokenRoad(_board.CreateBrokenRoad(row, column, isInfo: true)));

        protected InfoTrophyBox CreateTrophyBox(int row, int column, bool isOpened)
            => Add(new InfoTrophyBox(_board.CreateTrophyBox(row, column, isOpened, isInfo: true)));

        /// <summary>Its bricks are numbered row by row.</summary>
        protected InfoSculpture CreateSculpture(int row, int column, bool isVertical)
        {
            var sculpture = _board.CreateSculpture(row, column, isVertical, isInfo: true);
            var (rows, columns) = Sculpture.GetSize(isVertical);
            var bricks = new InfoSculptureBrick[rows * columns];
            for (var i = 0; i < bricks.Length; i++)
            {
                var brick = _board.CreateSculptureBrick(row + i / columns, column + i % columns);
                brick.Construct(sculpture, isInfo: true);
                bricks[i] = Add(new InfoSculptureBrick(brick));
            }
            return Add(new InfoSculpture(sculpture, bricks));
        }

        protected InfoPumpkinTree CreatePumpkinTree(int row, int column, Direction direction, int length)
        {
            var tree = _board.CreatePumpkinTree(row, column, direction, length, isInfo: true);
            var pumpkins = new InfoTarget[length];
            for (var i = 0; i < length; i++)
            {
                direction.Move(ref row, ref column);
                var pumpkin = _board.CreateEntity<Pumpkin>(EntityFactory.Instance!.Pumpkin, row, column);
                pumpkin.Construct(tree, i + 1, direction, isInfo: true);
                pumpkins[i] = CreateTarget(pumpkin);
            }
            return Add(new InfoPumpkinTree(tree, pumpkins));
        }

        protected InfoTireTray CreateTireTray(int row, int column, int tireCount)
            => Add(new InfoTireTray(_board.CreateTireTray(row, column, tireCount, isInfo: true)));

        protected InfoBallTray CreateBallTray(int row, int column, EntityColor color1, EntityColor color2,
            EntityColor color3, EntityColor color4)
            => Add(new InfoBallTray(_board.CreateBallTray(row, column, color1, color2, color3, color4, isInfo: true)));

        protected InfoSnow CreateSnow(int row, int column) => Add(new InfoSnow(_board.CreateSnow(row, column, isInfo: true)));

        protected InfoSnow[] CreateSnows(params (int Row, int Column)[] places)
            => Array.ConvertAll(places, place => CreateSnow(place.Row, place.Column));

        protected InfoGrass CreateGrass(int row, int column, bool isPlanted = false)
        {
            var grassBelow = isPlanted ? null : _board.CreateGrass(row, column, isInfo: true);
            return Add(new InfoGrass(_board.CreateGrass(row, column, isInfo: true), grassBelow));
        }

        /// <summary>Appends a run of grass that begins in this cell.</summary>
        protected void AddGrasses(List<InfoGrass> grasses, int row, int column, Direction direction, int count, bool isPlanted = false)
        {
            for (var i = 0; i < count && direction != Direction.None; i++)
            {
                grasses.Add(CreateGrass(row, column, isPlanted));
                direction.Move(ref row, ref column);
            }
        }

        protected InfoSmog CreateSmog(int row, int column) => Add(new InfoSmog(_board.CreateSmog(row, column, isInfo: true)));

        protected InfoObstacle CreateTrafficCone(int row, int column, int level, EntityColor color = EntityColor.None)
            => Add(new InfoObstacle(_board.CreateTrafficCone(row, column, level, color)));

        /// <summary>It hides the car, so place it after the car.</summary>
        protected InfoContainer CreateContainer(InfoCar car)
            => Add(new InfoContainer(_board.CreateContainer(car.Cell.Row, car.Cell.Column, EntityColor.None, 1)) { InfoCar = car });

        /// <summary>It only pretends to hold a car of that colour.</summary>
        protected InfoContainer CreateFakeContainer(int row, int column, EntityColor carColor, EntityColor color = EntityColor.None)
            => Add(new InfoContainer(_board.CreateContainer(row, column, color, 1)) { FakeCarColor = carColor });

        protected InfoBarrier CreateBarrier(int row, int column, Direction direction, int length)
            => Add(new InfoBarrier(_board.CreateBarrierController(row, column, direction, length)));

        /// <summary>They stay for the whole demonstration.</summary>
        protected void CreateBlocks(params (int Row, int Column)[] places)
        {
            foreach (var (row, column) in places)
            {
                var block = _board.CreateBlock(row, column);
                block.InfoOnly = true;
                block.SetSpriteIfNotNull(EventAssetBundle.Curbstone);
            }
        }

        protected InfoHelipad CreateHelipad(int row, int column) => AddProp(new InfoHelipad(_board, row, column));

        protected InfoSpaceshipPad CreateSpaceshipPad(int row, int column, bool isVertical)
            => AddProp(new InfoSpaceshipPad(_board, row, column, isVertical));

        protected InfoAirlanderPad CreateAirlanderPad(int row, int column, bool isHorizontal)
            => AddProp(new InfoAirlanderPad(_board, row, column, isHorizontal));

        protected InfoRunway CreateRunway(int row, int column, Direction direction, int length)
            => AddRunway(new InfoRunway(), row, column, direction, length);

        protected InfoRunway CreateRunway2(int row, int column, Direction direction, int length)
            => AddRunway(new InfoRunway2(), row, column, direction, length);

        private InfoRunway AddRunway(InfoRunway runway, int row, int column, Direction direction, int length)
        {
            runway.Construct(_board, row, column, direction, length);
            return AddProp(runway);
        }
    }
}
