namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTargetMultipleHit(TargetMultipleHit target) : InfoTarget(target), IDamageable
    {
        public float HitTime => target.HitTime;

        /// <summary>How long the last hit shows.</summary>
        public float CollectTime => target.CollectTime;

        public float OnDamaged() => target.InfoOnDamaged();

        protected override void OnReset()
        {
            base.OnReset();
            target.InfoResetLevel();
        }
    }
}
