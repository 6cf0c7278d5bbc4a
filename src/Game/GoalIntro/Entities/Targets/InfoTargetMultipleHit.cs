/*
 * Wraps targets that take several hits, from wrecks to statues, in one class, as the wrapped
 * target supplies the times and keeps the level. The factories differ in the board call they make,
 * and the private Add does the wrapping and registering for them.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTargetMultipleHit(TargetMultipleHit target) : InfoTarget(target), IDamageable
    {
        /// <summary>
        /// Asked of the target at each access, so a kind with other timings needs no subclass here.
        /// </summary>
        public float HitTime => target.HitTime;

        /// <summary>How long the last hit shows.</summary>
        public float CollectTime => target.CollectTime;

        public float OnDamaged() => target.InfoOnDamaged();

        protected override void OnReset()
        {
            base.OnReset();
            // The base restores just the alpha; without this the next pass would begin at the
            // level that the last hits left.
            target.InfoResetLevel();
        }
    }

    public abstract partial class InfoController
    {
        /// <summary>
        /// Not a recursion: a TargetMultipleHit selects this overload, while the wrapper made from
        /// it selects the general Add.
        /// </summary>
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
    }
}
