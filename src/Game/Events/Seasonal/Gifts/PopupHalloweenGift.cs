/*
 * Dresses the gift shop for Halloween, with pumpkins to collect and a pumpkin avatar.
 */
using Pellwright;

namespace Nimbril;

public interface IHalloweenGift : IPopup;

/// <summary>Only <see cref="IconHalloween"/> opens it, and that is never shown.</summary>
[Popup(typeof(IHalloweenGift))]
public sealed class PopupHalloweenGift : BaseEventGift, IHalloweenGift
{
    public override EventItemType EventItemType => EventItemType.Pumpkin;

    protected override TextID _Title => TextID.Text_Trick_or_Treat;

    protected override TextID _Wish => TextID.Text_happy_halloween;

    protected override TextID _ItemName => TextID.Text_pumpkins;

    protected override UserAvatarType _avatarReward => UserAvatarType.Pumpkin;

    /// <summary>
    /// Each opening therefore goes straight to the end reward; the gifts and the opening present
    /// are passed over.
    /// </summary>
    protected override bool _Ended => true;
}
