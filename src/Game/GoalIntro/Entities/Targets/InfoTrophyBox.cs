/*
 * Wraps a trophy box that can be flipped between open and closed, and hands it its starting state
 * on layout, not on reset.
 */
using Engine;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTrophyBox(TrophyBox trophyBox) : InfoTarget(trophyBox)
    {
        /// <summary>
        /// Captured at construction, since after a Toggle the live value no longer tells how the
        /// box started.
        /// </summary>
        private readonly bool _isOpened = trophyBox.Opened;

        public override AudioClip? CollectSound => SoundFactory.CollectTrophyBox;

        public void Toggle() => trophyBox.Opened = !trophyBox.Opened;

        public override void OnLayout()
        {
            base.OnLayout();
            trophyBox.InfoOnLayout(_isOpened);
        }
    }

    public abstract partial class InfoController
    {
        protected InfoTrophyBox CreateTrophyBox(int row, int column, bool isOpened)
            => Add(new InfoTrophyBox(_board.CreateTrophyBox(row, column, isOpened, isInfo: true)));
    }
}
