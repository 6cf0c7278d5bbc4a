/*
 * Wraps a multiple-hit target that takes its times from a config and has layout work of its own
 * beside its reset.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTargetMultipleHit2(TargetMultipleHit2 target) : InfoTarget(target), IDamageable
    {
        public float ChangeTime => target.Config.ChangeTime;

        public float CollectTime => target.Config.CollectTime;

        public float OnDamaged() => target.InfoOnDamaged();

        public override void OnLayout()
        {
            base.OnLayout();
            // Follows the base layout, so the target has the last word.
            target.InfoOnLayout();
        }

        protected override void OnReset()
        {
            base.OnReset();
            target.InfoReset();
        }
    }
}
