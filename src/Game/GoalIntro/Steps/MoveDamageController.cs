using System.Numerics;
using Engine;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>
    /// Reports each column or row that a vehicle from the edge has crossed. It counts on beyond the far edge, and may report
    /// several in one frame.
    /// </summary>
    public sealed class MoveDamageController(
        Transform transform, IBoard board, Direction direction, float damageOffset, Callback<int> damageCallback)
    {
        private int _currentIndex;
        private float _nextTrigger;

        private float Progress => Vector3.Dot(transform.Position, direction.GetDeltaPosition(1));

        /// <summary>The drive begins where the vehicle is now.</summary>
        public void Reset() => (_currentIndex, _nextTrigger) = (0, Progress + damageOffset);

        public void Update()
        {
            for (var progress = Progress; progress > _nextTrigger; _nextTrigger += board.CellSize)
            {
                damageCallback(direction switch
                {
                    Left => board.ColumnCount - 1 - _currentIndex,
                    Up => board.RowCount - 1 - _currentIndex,
                    _ => _currentIndex,
                });
                _currentIndex++;
            }
        }
    }
}
