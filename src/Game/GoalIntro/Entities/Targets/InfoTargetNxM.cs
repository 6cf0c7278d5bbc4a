namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTargetNxM(TargetNxM target) : InfoTarget(target), IDamageable
    {
        public float DamageDuration => target.DamageDuration;

        public float OnDamaged() => target.InfoOnDamaged();

        protected override void OnReset()
        {
            base.OnReset();
            target.InfoResetLevel();
        }
    }
}
