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
            target.InfoOnLayout();
        }

        protected override void OnReset()
        {
            base.OnReset();
            target.InfoReset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTargetMultipleHit2 CreateStarBox(int row, int column)
            => Add(new InfoTargetMultipleHit2(TargetMultipleHit2.CreateStarBox(_board, row, column)!));
    }
}
