/*
 * Wraps a flowerpot that reacts to two inputs, growth in a colour and a plain hit, each returning
 * the float that the pot reports.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoFlowerpot(Flowerpot flowerpot) : InfoTarget(flowerpot), IDamageable
    {
        public float OnGrow(EntityColor color) => flowerpot.InfoOnGrow(color);

        public float OnDamaged() => flowerpot.InfoOnDamaged();

        protected override void OnReset()
        {
            // Restores the alpha, which the pot's own reset is not asked to do.
            base.OnReset();
            flowerpot.InfoReset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoFlowerpot CreateFlowerpot(int row, int column) => Add(new InfoFlowerpot(_board.CreateFlowerpot(row, column)));
    }
}
