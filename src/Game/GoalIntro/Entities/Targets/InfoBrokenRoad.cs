/*
 * Wraps a board's broken road for the goal intro: both hits come back as actions for a caller to
 * sequence, and a reset runs the ground target's part before the road's own.
 */
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoBrokenRoad(BrokenRoad brokenRoad) : InfoGroundTarget(brokenRoad)
    {
        public ActionX OnDamaged() => brokenRoad.InfoOnDamaged();

        /// <summary>The second hit mends it.</summary>
        public ActionX OnDamaged2() => brokenRoad.InfoOnDamaged2(() =>
        {
            // Part of the callback handed to the road, so sound and score wait until the road
            // invokes it.
            SoundManager.PlaySound(SoundFactory.TargetCollected);
            ShowScore(null);
        });

        protected override void OnReset()
        {
            base.OnReset();
            brokenRoad.InfoReset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoBrokenRoad CreateBrokenRoad(int row, int column)
            => Add(new InfoBrokenRoad(_board.CreateBrokenRoad(row, column, isInfo: true)));
    }
}
