using System.Numerics;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>One cell wide for a plane, or two for an airliner.</summary>
    public sealed class InfoRunway : InfoPad
    {
        private readonly ActionX _planeAction;
        private readonly Vector3 _planeEndPos;
        private readonly bool _isWide;

        public InfoRunway(InfoBoard board, int row, int column, Direction direction, int length, bool isWide)
        {
            var (factory, planeSize) = (EntityFactory.Instance!, isWide ? Runway2Controller.Width : 1);
            RunwayController.GetPadSize(planeSize, direction, length, out var rows, out var columns);
            PlacePad(board, isWide ? factory.GetRunway2(direction) : factory.GetRunway(direction), row, column, (rows, columns));
            RunwayController.SetPadSize(board, Pad, direction, length);
            _planeEndPos = Pad.transform.Position + direction.GetDeltaPosition((length - planeSize) * board.CellSize / 2);
            Aircraft = isWide
                ? Runway2Controller.CreatePlane(board, Pad, direction, rows, columns, _planeEndPos, out _planeAction)
                : RunwayController.CreatePlane(board, Pad, direction, rows, columns, _planeEndPos, out _planeAction);
            _isWide = isWide;
        }

        /// <summary>Where another runway crosses it.</summary>
        public void AddCross(IBoard board, int row, int column)
        {
            var (order, position) = (SortingAdapter.Create(Pad).SortingOrder, board.GetCellPosition(row, column));
            if (_isWide)
                Runway2Controller.AddCross(board, Pad, order, position);
            else
                RunwayController.AddCross(board, Pad, order, position);
        }

        public ActionX ShowPlane() => Sequence.Create(
            ShowAircraft(), _planeAction, Delay.Create(Pause),
            ShowScore(_isWide ? Configs.AircraftScore : Configs.PlaneScore, _planeEndPos));
    }
}
