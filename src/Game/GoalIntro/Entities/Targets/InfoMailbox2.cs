/*
 * Shows a mailbox that is hit again and again, with a single letter object made in the constructor
 * and reused. CreateDamagedAction hides and restores that letter, hands it to the mailbox for the
 * hit, waits until it has appeared and then collects it.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Gives out the same letter at every hit.</summary>
    public sealed class InfoMailbox2 : InfoEntity
    {
        private const float MailPause = 0.1f;

        private readonly Mailbox2 _mailbox;
        private readonly GameObject _mail;
        private readonly ColorAdapter _colorAdapter;

        public InfoMailbox2(Mailbox2 mailbox) : base(mailbox)
        {
            _mailbox = mailbox;
            // Hangs beside the mailbox under the same parent, not under the mailbox itself.
            _mail = EntityFactory.Instance!.Mail.Create(mailbox.transform.Parent, Position)!;
            // One above the mailbox, so that the letter is drawn in front of it.
            SortingAdapter.Create(_mail).SortingOrder = mailbox.SortingOrder + 1;
            _colorAdapter = ColorAdapter.Create(_mail);
        }

        public ActionX CreateDamagedAction() => Sequence.Create(
            CallFunc.Create(() =>
            {
                // An earlier hit may have collected the same letter, so its alpha, scale and
                // activity are put back first.
                OnReset();
                _mailbox.InfoOnDamaged(_mail);
            }),
            Delay.Create(Mailbox2.DamagedDuration + Mailbox2.MailAppearDuration + MailPause),
            InfoController.Collect(_mail, delay: 0, isHide: false));

        protected override void OnReset()
        {
            _colorAdapter.ResetAlpha();
            _mail.transform.LocalScale = Vector3.One;
            _mail.SetActive(false);
        }
    }

    public abstract partial class InfoController
    {
        protected InfoMailbox2 CreateMailbox2(int row, int column)
            => Add(new InfoMailbox2(_board.CreateMailbox2(row, column, isInfo: true)));
    }
}
