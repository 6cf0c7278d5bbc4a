using Engine;
using Pellwright;

namespace Nimbril;

public interface IMembershipInfo : IPopup;

/// <summary>All that a membership gives.</summary>
[Popup(typeof(IMembershipInfo))]
public sealed class PopupMemberShipInfo : BasePopup, IMembershipInfo
{
    private GameObject _totalRewardObject = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 560);
        panel.Ribbon(TextID.Text_total_reward);
        panel.CloseButton();
        _totalRewardObject = panel.RewardTray("Total", 520, 130).Anchored(Anchor.Top, 0, -92);
        panel.RectChild("Rule").Sized(510, 110).Anchored(Anchor.Top, 0, -266).Text(TextID.Text_Membership_Rule, 27, PopupBuilding.Ink);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup()).Sized(300, 104).Anchored(Anchor.Bottom, 0, 44)
            .OnEnter();
    }

    public override void OnOpenPopup() => _totalRewardObject.GetComponent<IItemRewards>()!.SetDatas(Membership.Total);
}
