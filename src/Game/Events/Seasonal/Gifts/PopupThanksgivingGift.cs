/*
 * Dresses the gift shop for Thanksgiving, with turkeys to collect. It is left unsealed because
 * HarvestGift builds on it.
 */
using Pellwright;

namespace Nimbril;

public interface IThanksgivingGift : IPopup;

/// <summary>Nothing opens it, as no themed event is ever selected.</summary>
[Popup(typeof(IThanksgivingGift))]
public class PopupThanksgivingGift : BaseEventGift, IThanksgivingGift
{
    public override EventItemType EventItemType => EventItemType.Turkey;

    protected override TextID _Title => TextID.Text_thanksgiving;

    protected override TextID _Wish => TextID.Text_happy_thanksgiving;

    protected override TextID _ItemName => TextID.Text_Turkey;

    protected override UserAvatarType _avatarReward => UserAvatarType.Turkey;

    /// <summary>
    /// Read at opening to choose between the shop and the end reward.
    /// </summary>
    protected override bool _Ended => SpecialEventManager.ThanksgivingEnded;
}
