using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>One cell wide, for a plane.</summary>
    public class InfoRunway : InfoPad
    {
        private ActionX _planeAction = null!;

        protected Vector3 PlaneEndPos { get; private set; }

        protected virtual int PlaneSize => 1;

        protected virtual int Score => Configs.PlaneScore;

        public void Construct(InfoBoard board, int row, int column, Direction direction, int length)
        {
            RunwayController.GetPadSize(PlaneSize, direction, length, out var rows, out var columns);
            PlacePad(board, GetRunway(direction), row, column, (rows, columns));
            RunwayController.SetPadSize(board, Pad, direction, length);
            PlaneEndPos = Pad.transform.Position + direction.GetDeltaPosition((length - PlaneSize) * board.CellSize / 2);
            Aircraft = CreatePlane(board, direction, rows, columns, out _planeAction);
        }

        /// <summary>Where another runway crosses it.</summary>
        public virtual void AddCross(IBoard board, int row, int column)
            => RunwayController.AddCross(board, Pad, SortingAdapter.Create(Pad).SortingOrder, board.GetCellPosition(row, column));

        public ActionX ShowPlane() => Sequence.Create(ShowAircraft(), _planeAction, Delay.Create(Pause), ShowScore(Score, PlaneEndPos));

        protected virtual GameObject GetRunway(Direction direction) => EntityFactory.Instance!.GetRunway(direction);

        protected virtual GameObject CreatePlane(IBoard board, Direction direction, int rows, int columns, out ActionX landing)
            => RunwayController.CreatePlane(board, Pad, direction, rows, columns, PlaneEndPos, out landing);
    }

    /// <summary>Two cells wide, for an airliner.</summary>
    public sealed class InfoRunway2 : InfoRunway
    {
        protected override int PlaneSize => Runway2Controller.Width;

        protected override int Score => Configs.AircraftScore;

        public override void AddCross(IBoard board, int row, int column)
            => Runway2Controller.AddCross(board, Pad, SortingAdapter.Create(Pad).SortingOrder, board.GetCellPosition(row, column));

        protected override GameObject GetRunway(Direction direction) => EntityFactory.Instance!.GetRunway2(direction);

        protected override GameObject CreatePlane(IBoard board, Direction direction, int rows, int columns, out ActionX landing)
            => Runway2Controller.CreatePlane(board, Pad, direction, rows, columns, PlaneEndPos, out landing);
    }

    public abstract partial class InfoController
    {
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
