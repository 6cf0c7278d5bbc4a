namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoFlowerpot(Flowerpot flowerpot) : InfoTarget(flowerpot), IDamageable
    {
        public float OnGrow(EntityColor color) => flowerpot.InfoOnGrow(color);

        public float OnDamaged() => flowerpot.InfoOnDamaged();

        protected override void OnReset()
        {
            base.OnReset();
            flowerpot.InfoReset();
        }
    }
}
