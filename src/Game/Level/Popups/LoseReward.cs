using Engine;
using Nimbril;
using Pellwright;

public interface ILoseReward : IPopup
{
    void OnShow(Callback? callback);
}

/// <summary>A present for a player who has lost. It is his at once, and comes once.</summary>
[Popup(typeof(ILoseReward))]
public sealed class LoseReward : BasePopupHasButton, ILoseReward
{
    protected override AudioClip? OpenPopupSound => SoundFactory.ShowReward;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 560);
        panel.Ribbon(TextID.Title_Lose_Reward);
        panel.Warden(CharacterAnimation.Happy);
        panel.Rays().Anchored(Anchor.Center, 0, 60);
        panel.RectChild("Message").Sized(490, 80).Anchored(Anchor.Top, 0, -78).Text(TextID.Message_Lose_Reward, 32, PopupBuilding.Ink);
        panel.AddPack("icons/icon-booster-joker", PanelHelper.FormatNumberReward(Configs.LoseRewardJokers)).Anchored(Anchor.Top, 0, -182);
        panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, OnClickButton, 46)
            .Sized(360, 116).Anchored(Anchor.Bottom, 0, 42).OnEnter().OnEscape();
    }

    public void OnShow(Callback? callback)
    {
        GamePrefs.GetLoseReward = true;
        GamePrefs.ClaimReward(new ItemData(ItemType.Joker, Configs.LoseRewardJokers));
        AnalyticsManager.LogGetItem(ItemType.Joker, Configs.LoseRewardJokers, GetFromType.LoseRewards);
        OpenPopup(callback);
    }

    public override void OnClickButton() => ClosePopup();

    public override void Exhibit() => OnShow(null);
}
