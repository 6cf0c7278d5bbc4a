using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupStartMinEvent : IPopup
{
    void SetRewards(List<ItemData> rewards);
}

/// <summary>The parking event begins. It shows the gift that waits on the map.</summary>
[Popup(typeof(IPopupStartMinEvent))]
public sealed class PopupStartMiniEvent : BasePopupHasTitle, IPopupStartMinEvent
{
    private readonly ItemReward[] _rewardItems = new ItemReward[2];

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 570);
        panel.Ribbon(TextID.ParkingJam_Name);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        panel.RectChild("Message").Sized(490, 116).Anchored(Anchor.Top, 0, -76)
            .Text(TextID.Message_start_mini_event, 32, PopupBuilding.Ink);
        var row = panel.RectChild("Rewards").Image("ui/panel-inset").Sized(490, 184).Anchored(Anchor.Top, 0, -204).Row(36);
        for (var i = 0; i < _rewardItems.Length; i++)
            _rewardItems[i] = row.RectChild("Item").Hidden().RewardItem(150);
        panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, () => ClosePopup(), 50).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 42).OnEnter();
    }

    /// <summary>Those beyond the last slot all land in it.</summary>
    public void SetRewards(List<ItemData> rewards)
    {
        for (var i = 0; i < rewards.Count; i++)
        {
            if (rewards[i].number <= 0)
                continue;
            var slot = _rewardItems.ForceGet(i)!;
            slot.gameObject.SetActive(true);
            slot.SetData(rewards[i]);
        }
    }

    public override void Exhibit()
    {
        SetRewards(ItemData.GetConfigs("ParkingJamTicket|30,ParkingJamIceBooster|2"));
        OpenPopup();
    }
}
