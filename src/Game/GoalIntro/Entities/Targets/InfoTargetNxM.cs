/*
 * Wraps targets such as fountains and benches, which come in different sizes and orientations; the
 * wrapped target itself handles the hit and knows its duration.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTargetNxM(TargetNxM target) : InfoTarget(target), IDamageable
    {
        /// <summary>
        /// Asked of the target at each access, so a caller can time its next step to the kind of
        /// target.
        /// </summary>
        public float DamageDuration => target.DamageDuration;

        public float OnDamaged() => target.InfoOnDamaged();

        protected override void OnReset()
        {
            base.OnReset();
            // The base knows nothing of levels, so the level is put back here for the next pass.
            target.InfoResetLevel();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTargetNxM CreateFountain(int row, int column)
            => Add(new InfoTargetNxM(_board.CreateFountain(row, column, isInfo: true)));

        protected InfoTargetNxM CreateFountain1x2(int row, int column, bool isHorizontal)
            => Add(new InfoTargetNxM(_board.CreateFountain1x2(row, column, isHorizontal, isInfo: true)));

        protected InfoTargetNxM CreateBench(int row, int column, Direction direction)
            => Add(new InfoTargetNxM(_board.CreateBench(row, column, direction, isInfo: true)));
    }
}
