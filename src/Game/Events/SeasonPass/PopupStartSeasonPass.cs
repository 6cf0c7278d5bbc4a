using Engine;
using Nimbril;
using Pellwright;

public interface IPopupStartSeason : IPopup;

/// <summary>A season begins. Shows the gift that waits at its first stage.</summary>
[Popup(typeof(IPopupStartSeason))]
public sealed class PopupStartSeasonPass : BasePopupHasTitle, IPopupStartSeason
{
    private GameObject _message = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 690);
        panel.SeasonBanner(556, top: 28).RectChild("Picture").SeasonImage("icon").Sized(160, 160).Anchored(Anchor.Bottom, 0, -20);
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        panel.Rays();
        _message = panel.RectChild("Message").Sized(510, 120).Anchored(Anchor.Top, 0, -236).Text("", 32, PopupBuilding.Ink);
        panel.RectChild("Gift").SeasonImage("cell-free").Sized(166, 140).Anchored(Anchor.Top, 0, -364)
            .RectChild("Reward", static reward => reward.RewardItem(108)).With<SeasonPassStartReward>();
        panel.Button("JoinButton", ColorType.Green, TextID.text_button_join_now, () => ClosePopup(), 48).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 48).OnEnter();
    }

    public override void OnOpenPopup()
    {
        SetTitle(SeasonConfigsAssetBundle.GetTitle());
        SetText(_message, SeasonConfigsAssetBundle.GetStartMessage());
    }

    public override void Exhibit() => SeasonAssetBundle.LoadWithConfigs(_ => OpenPopup());
}

/// <summary>Lets the reward view on its object show the season's first free reward.</summary>
public sealed class SeasonPassStartReward : Component
{
    protected override void OnStarted() => GetComponent<IItemReward>()?.SetData(SeasonConfigsAssetBundle.GetFirstFreeItem());
}
