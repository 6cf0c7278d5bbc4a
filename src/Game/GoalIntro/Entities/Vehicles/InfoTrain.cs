/*
 * Builds a line of carriages on rails that span the board and, in Move, drives them by one number,
 * the distance of the head from the first cell. Construct has to run first, since Move and Reset
 * use the carriages, rails and target that it creates; AddTrain calls it and registers the result.
 * Move measures where the head stands when the action is built, so it has to be built before the
 * train drives. A subclass swaps prefab, sprites, sound, speed, funnel and rails through the
 * virtual members.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A train on straight rails across one row. What is behind the edge shows only when it drives in.</summary>
    public class InfoTrain : IInfoProp
    {
        private InfoEntity[] _carriages = [];
        private Segment _rails = null!;
        /// <summary>
        /// Stays null when HasFunnel is false, and the smoke calls are then skipped.
        /// </summary>
        private Funnel? _funnel;
        private float _cellSize;
        /// <summary>
        /// Counts cells from the entry edge to the head, not carriages, so it may exceed the length
        /// of the train; Take and Skip allow that.
        /// </summary>
        private int _enterCount;

        /// <summary>A second head at the far edge, which is collected in place of the real one.</summary>
        private InfoTarget _target = null!;

        /// <summary>Those that begin on the board, the head first. The others are never hidden: the edge cuts them off.</summary>
        public IEnumerable<InfoEntity> EnteredCarriages => _carriages.Take(_enterCount);

        protected virtual GameObject CarriagePrefab => EntityFactory.Instance!.TrainCarriage;

        protected virtual TripleSprite HeadSprites => EntityFactory.Instance!.TrainHeads;

        protected virtual TripleSprite CarriageSprites => EntityFactory.Instance!.TrainCarriages;

        protected virtual AudioClip? MoveSound => SoundFactory.Train;

        protected virtual float MoveSpeed => MainGameConfig.Instance!.TrainSpeed;

        protected virtual bool HasFunnel => true;

        protected virtual PathMesh CreateRailroad(InfoBoard board, Path path)
        {
            var rails = EntityFactory.Instance!.TrainRailroad.Create<Railroad>(board.transform)!;
            rails.Construct(path, board.RowCount, board.ColumnCount, board.UnscaledCellSize);
            return rails;
        }

        /// <summary>The head stands in the cell and faces left or right.</summary>
        public void Construct(InfoBoard board, int row, int column, Direction direction, int length)
        {
            // The rails start at the edge behind the head: on 7 columns a train that faces Left
            // runs from column 6 to column 0.
            var (first, last) = direction == Left ? (board.ColumnCount - 1, 0) : (0, board.ColumnCount - 1);
            CreateRailroad(board, new Path(new Point(row, first), new Point(row, last))).SortingOrder += SortingOrders.InfoStart;
            (_rails, _cellSize) = (new Segment(board.GetCell(row, first)!, board.GetCell(row, last)!), board.CellSize);
            // The head is drawn above the carriages, which lose one for each place behind it, and
            // the target gets one more than the head.
            var order = SortingOrders.InfoStart + SortingOrders.GetObject(row);
            (_carriages, _enterCount) = (new InfoEntity[length], Math.Abs(column - first) + 1);
            for (var i = 0; i < length; i++)
            {
                // Facing Right with the head in column 2, _enterCount is 3 and the distances are
                // 2, 1, 0 and -1 cells: the fourth carriage starts off the board.
                var carriage = CreateCarriage(board, i, (_enterCount - 1 - i) * _cellSize, order - i);
                carriage.SetMaskEnabled(true);
                _carriages[i] = new InfoEntity(carriage);
            }
            _target = new InfoTarget(CreateCarriage(board, 0, _rails.Length, order + 1));
            if (HasFunnel)
                _funnel = Train.CreateFunnel(_carriages[0].Entity.transform, direction);
        }

        private Carriage CreateCarriage(InfoBoard board, int index, float distance, int order)
        {
            var carriage = CarriagePrefab.Create<Carriage>(board.transform)!;
            carriage.Construct(null, index, index == 0 ? HeadSprites : CarriageSprites, _rails, distance);
            carriage.ForceSetSortingOrder(order);
            return carriage;
        }

        /// <summary>It drives to the far edge, is collected there and leaves.</summary>
        public ActionX Move() => Sequence.Create(
            PlaySound.Create(MoveSound, loop: true),
            CallFunc.Create(() => _funnel?.PlayMoveSmoke()),
            Move(Vector3.Distance(_rails.StartCell.Position, _carriages[0].Position), _rails.Length),
            CallFunc.Create(() => _funnel?.MoveSmoke.gameObject.StopParticleSystem()),
            _target.CreateCollectAction(),
            Move(_rails.Length, _rails.Length + _carriages.Length * _cellSize),
            CallFunc.Create(() => SoundManager.StopSound(MoveSound)));

        /// <summary>Between two distances of the head from the start of the rails.</summary>
        private CallFuncFloat Move(float start, float end)
            => CallFuncFloat.Create(FloatController.CreateLerp(start, end, (end - start) / MoveSpeed), distance =>
            {
                // The carriages stay one cell apart. The second drive ends at the rail length plus
                // n cells, so the last of n carriages, n - 1 cells behind the head, stops one cell
                // past the far edge cell.
                for (var i = 0; i < _carriages.Length; i++)
                    _carriages[i].Position = _rails.GetPosition(distance - i * _cellSize);
            });

        public void Reset()
        {
            // AddTrain has put the carriages before these into _entities, so just the rest are
            // moved back here.
            foreach (var carriage in _carriages.Skip(_enterCount))
                carriage.ResetPosition();
            _funnel?.PlayIdleSmoke();
            _funnel?.MoveSmoke.SetShow(false);
            _target.Reset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTrain CreateTrain(int row, int column, Direction direction, int length)
            => AddTrain(new InfoTrain(), row, column, direction, length);

        protected InfoTrain CreateTram(int row, int column, Direction direction, int length)
            => AddTrain(new InfoTram(), row, column, direction, length);

        private InfoTrain AddTrain(InfoTrain train, int row, int column, Direction direction, int length)
        {
            // EnteredCarriages is empty until Construct has set the array and the count.
            train.Construct(_board, row, column, direction, length);
            _entities.AddRange(train.EnteredCarriages);
            return AddProp(train);
        }
    }
}
