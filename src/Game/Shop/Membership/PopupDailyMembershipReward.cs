using Engine;
using Pellwright;

namespace Nimbril;

public interface IDailyMembershipReward : IPopup;

/// <summary>A member's reward of the day. It can only be left by claiming; after the last day the offer follows.</summary>
[Popup(typeof(IDailyMembershipReward))]
public sealed class PopupDailyMembershipReward : BasePopupHasButton, IDailyMembershipReward
{
    private GameObject _textLabelReward = null!;
    private GameObject _textDayRemaining = null!;
    private GameObject _rewardList = null!;
    private int _dayRemain;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 790);
        panel.Rays();
        panel.Ribbon(TextID.Title_Diamond_Membership);
        panel.Showpiece("member-card", 270, -66);
        _textLabelReward = panel.RectChild("Day").Sized(500, 50).Anchored(Anchor.Top, 0, -338).Text("", 34, PopupBuilding.Ink);
        _rewardList = panel.RewardTray("Things", 500, 124).Anchored(Anchor.Top, 0, -396);
        _textDayRemaining = panel.RectChild("DaysLeft").Sized(500, 50).Anchored(Anchor.Top, 0, -560).Text("", 27, PopupBuilding.Ink);
        panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, OnClickButton, 48)
            .Sized(380, 116).Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    public override void OnOpenPopup()
    {
        BlockClosePopup = true;
        _rewardList.GetComponent<IItemRewards>()!.SetDatas(Membership.DailyReward);
        _dayRemain = Configs.AmountDayReceiveMonthly - int.Max(0, GamePrefs.DayReceivedMembershipRewards) - 1;
        SetText(_textLabelReward, TextID.Text_reward_day, Configs.AmountDayReceiveMonthly - _dayRemain);
        SetText(_textDayRemaining, _dayRemain >= 1 ? TextID.Text_DayRemain_ReceiveReward : TextID.Text_membership_ended, _dayRemain);
    }

    public override void OnClickButton() => PlayCloseAnimationCallback(() =>
    {
        GamePrefs.LastDayReceiveMembershipRewards = TimeHelper.Now;
        GamePrefs.DayReceivedMembershipRewards++;
        PanelHelper.ShowReward(Membership.DailyReward, OnRewardClosed);
        EventAnalyticConfigs.LogEventClaimMemebership(_dayRemain);
    });

    private void OnRewardClosed()
    {
        if (GamePrefs.HasMembershipReward)
        {
            ClosePopup(playAnimation: false);
            return;
        }
        PanelHelper.SetActiveSagaIcon(typeof(IMembershipOffer), true);
        Membership.ShowOffer(() => ClosePopup(playAnimation: false));
    }
}
