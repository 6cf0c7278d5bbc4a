/*
 * Wraps a target with an on and an off state; OnDamaged and OnOff just pass the call on, as the
 * state and its times are kept by the target.
 */
namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A hit switches it on, and a hit while it is on finishes it.</summary>
    public sealed class InfoTargetToggle(TargetToggle target) : InfoTarget(target), IDamageable
    {
        public float OnTime => target.OnTime;

        public float OffTime => target.OffTime;

        public float CollectTime => target.CollectTime;

        public float OnDamaged() => target.InfoOnDamaged();

        /// <summary>
        /// Returns no time, unlike OnDamaged; a caller that has to wait can read OffTime.
        /// </summary>
        public void OnOff() => target.InfoOnOff();

        protected override void OnReset()
        {
            base.OnReset();
            target.InfoReset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTargetToggle CreateConstruction(int row, int column)
            => Add(new InfoTargetToggle(_board.CreateConstruction(row, column, isInfo: true)));
    }
}
