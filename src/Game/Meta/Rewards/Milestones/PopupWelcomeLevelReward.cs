using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>The gift for each thousandth level.</summary>
[Popup(typeof(IWelcomeLevelReward))]
public sealed class PopupWelcomeLevelReward : PrizePopup, IWelcomeLevelReward
{
    private const int LevelsPerGift = 1000;

    private GameObject _textWelcome = null!;

    public static bool IsDue => GamePrefs.MaxLevel % LevelsPerGift == 0 && !GamePrefs.IsClaimWelcomeLevelReward(Milestone);

    private static int Milestone => GamePrefs.MaxLevel / LevelsPerGift - 1;

    private static List<ItemData> Rewards =>
    [
        new(ItemType.UnlimitedLive, 30), new(ItemType.Coin, 10 * Configs.CoinInflationary),
        new(ItemType.Joker, 1), new(ItemType.Clown, 1), new(ItemType.PoliceCar, 1),
    ];

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 720);
        panel.Ribbon(TextID.Text_Congratulation);
        panel.Warden(CharacterAnimation.Win);
        panel.Rays();
        // It hops up to a fixed height above its place.
        var trophy = panel.RectChild("Place").Sized(0, 0).Anchored(Anchor.Top, 0, -290)
            .RectChild("Trophy").Image("icons/icon-trophy").Sized(180, 180).Anchored(Anchor.Center, 0, 100);
        trophy.With<AvatarAnimation>(hop => hop.Target = trophy.Rect!);
        _textWelcome = panel.RectChild("Welcome").Sized(520, 60).Anchored(Anchor.Top, 0, -282).Text("", 38, PopupBuilding.Ink);
        var box = panel.RectChild("Gift").Image("ui/panel-inset").Sized(550, 180).Anchored(Anchor.Top, 0, -356);
        box.RectChild("Label").Sized(480, 40).Anchored(Anchor.Top, 0, -14).Text(TextID.Text_reward, 28, PopupBuilding.Ink);
        box.RectChild("Rewards").Stretched(top: 52, bottom: 12).RewardRow(100, spacing: 4);
        panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, ButtonClaim).Sized(360, 110).Anchored(Anchor.Bottom, 0, 44)
            .OnEnter().OnEscape();
    }

    public void OnShow(Callback? onClose) => OpenPopup(onClose, canClose: false);

    public override void OnOpenPopup()
    {
        SetText(_textWelcome, TextID.Text_Welcome_level, GamePrefs.MaxLevel);
        gameObject.GetComponentInChildren<RewardList>()!.SetDatas(Rewards);
    }

    public void ButtonClaim()
    {
        if (IsBusy)
            return;
        if (Milestone < 0 || GamePrefs.IsClaimWelcomeLevelReward(Milestone))
        {
            ClosePopup();
            return;
        }
        StepAside(() =>
        {
            GamePrefs.SetClaimedWelcomeLevelReward(Milestone, true);
            AnalyticsManager.LogGetItems(Rewards, GetFromType.WelcomeLevelRewards, GamePrefs.MaxLevel);
            PanelHelper.ShowReward(Rewards, () => ClosePopup(playAnimation: false));
        });
    }
}
