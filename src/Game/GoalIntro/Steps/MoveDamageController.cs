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
    public abstract class MoveDamageController(Vector3 forward)
    {
        private Transform _transform = null!;
        private IBoard _board = null!;
        private Callback<int> _damageCallback = null!;
        private float _damageOffset;
        private int _currentIndex;
        private float _nextTrigger;

        private float Progress => Vector3.Dot(_transform.Position, forward);

        /// <param name="damageOffset">The way before the first report.</param>
        public static MoveDamageController Create(
            Transform transform, IBoard board, Direction direction, float damageOffset, Callback<int> damageCallback)
        {
            MoveDamageController made = direction switch
            {
                Left => new LeftMoveDamageController(),
                Right => new RightMoveDamageController(),
                Up => new UpMoveDamageController(),
                _ => new DownMoveDamageController(),
            };
            (made._transform, made._board, made._damageOffset, made._damageCallback) = (transform, board, damageOffset, damageCallback);
            return made;
        }

        /// <summary>The drive begins where the vehicle is now.</summary>
        public void Reset() => (_currentIndex, _nextTrigger) = (0, Progress + _damageOffset);

        public void Update()
        {
            for (var progress = Progress; progress > _nextTrigger; _nextTrigger += _board.CellSize)
                _damageCallback(GetIndex(_board, _currentIndex++));
        }

        /// <summary>The column or row that lies this many cells from the edge where the drive began.</summary>
        protected virtual int GetIndex(IBoard board, int crossed) => crossed;
    }

    private sealed class LeftMoveDamageController() : MoveDamageController(-Vector3.UnitX)
    {
        protected override int GetIndex(IBoard board, int crossed) => board.ColumnCount - 1 - crossed;
    }

    private sealed class RightMoveDamageController() : MoveDamageController(Vector3.UnitX);

    private sealed class UpMoveDamageController() : MoveDamageController(Vector3.UnitY)
    {
        protected override int GetIndex(IBoard board, int crossed) => board.RowCount - 1 - crossed;
    }

    private sealed class DownMoveDamageController() : MoveDamageController(-Vector3.UnitY);
}
