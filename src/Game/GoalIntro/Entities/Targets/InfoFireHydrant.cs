/*
 * Wraps a fire hydrant as a damageable intro entity; hits and resets go straight to the hydrant,
 * while the sound and the score wait for a separate OnFixed call.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoFireHydrant(FireHydrant fireHydrant) : InfoEntity(fireHydrant), IDamageable
    {
        /// <summary>Stops one of its two jets.</summary>
        public float OnDamaged() => fireHydrant.InfoOnDamaged();

        public void OnFixed()
        {
            SoundManager.PlaySound(SoundFactory.CollectTarget);
            ShowScore(null);
        }

        public override void SetShow(bool show)
        {
            base.SetShow(show);
            // Comes after the base call, and just for showing; with false the method does no more
            // than the base.
            if (show)
                fireHydrant.OnPlay(isTutorial: false);
        }

        protected override void OnReset() => fireHydrant.InfoReset();
    }

    public abstract partial class InfoController
    {
        protected InfoFireHydrant CreateFireHydrant(int row, int column, bool isHorizontal)
            => Add(new InfoFireHydrant(_board.CreateFireHydrant(row, column, isHorizontal, isInfo: true)));
    }
}
