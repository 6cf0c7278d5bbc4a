/*
 * Wraps a target group as a single target: hits go to the group, and a reset restores the alpha
 * first and then the group's level.
 */
namespace Nimbril;

public sealed partial class Info
{
    /// <summary>What is put together from <see cref="InfoTargetPart"/>s.</summary>
    public sealed class InfoTargetGroup(TargetGroup targetGroup) : InfoTarget(targetGroup), IDamageable
    {
        /// <summary>
        /// The wrapped entity under its own type, which the base takes merely as an Entity.
        /// </summary>
        public TargetGroup TargetGroup => targetGroup;

        public float OnDamaged() => targetGroup.InfoOnDamaged();

        protected override void OnReset()
        {
            base.OnReset();
            targetGroup.InfoResetLevel();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTargetGroup CreateMiniCooper(int row, int column)
            => Add(new InfoTargetGroup(_board.CreateMiniCooper(row, column, isInfo: true)));
    }
}
