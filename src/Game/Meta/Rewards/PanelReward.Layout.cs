using System;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <content>The sheet, which is as high as its rows need.</content>
public sealed partial class PanelReward
{
    private const float Width = 620;
    private const float HeightWithoutRows = 256;
    private const float RowHeight = 180;
    private const int RowsAtFullSize = 3;
    private const float ButtonHeight = 112;
    private const float ButtonY = 44;

    private GameObject _panel = null!;
    private GameObject _parentItems = null!;
    private IItemsCreator _rows = null!;
    private GameObject _buttons = null!;
    private GameObject _buttonClaim = null!;
    private GameObject _buttonWatchAds = null!;

    protected override void Build(GameObject popup)
    {
        _panel = popup.With<ShowCurrentCoinHandler>().Panel(Width, HeightWithoutRows + RowHeight);
        _panel.Ribbon(TextID.Title_Reward);
        _panel.Warden(CharacterAnimation.Happy);
        _panel.Rays();
        _parentItems = _panel.RectChild("Items").Sized(Width, 0).Pivoted(Anchor.Top).Anchored(Anchor.Top, 0, -84).Column();
        _rows = _parentItems.Items(static row => row.Sized(Width, RowHeight).With<RewardItems>(static items => items.Build()));
        _buttons = _panel.RectChild("Buttons").Sized(Width, ButtonHeight).Anchored(Anchor.Bottom, 0, ButtonY).Row(16);
        _buttonClaim = _buttons.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, Claim, 40)
            .OnEnter().OnEscape();
        _buttonWatchAds = _buttons.Button("VideoButton", ColorType.Green, TextID.Text_Button_Free_Coin, WatchAds, 40, "icons/icon-video")
            .Sized(280, ButtonHeight);
        _buttonWatchAds.RectChild("Double").Image("ui/badge").Sized(72, 72).Anchored(Anchor.TopRight, 16, 26)
            .RectChild("Label").Sized(60, 44).Text(TextID.Text_Double, 34, ColorType.Red);
    }

    /// <summary>More rows than fit get smaller together.</summary>
    private void LayOut(Showing showing)
    {
        var shown = Math.Min(showing.RowCount, RowsAtFullSize);
        _panel.Sized(Width, HeightWithoutRows + shown * RowHeight);
        _parentItems.Scaled((float)shown / showing.RowCount);
        _buttons.StopAllActions();
        _buttons.transform.LocalScale = Vector3.Zero;
    }

    /// <summary>Shows or hides the button for the video; beside it, the other one steps back.</summary>
    public void SetActiveButton(bool isActive)
    {
        _buttonWatchAds.SetActive(isActive);
        _buttonClaim.Sized(isActive ? 250 : 360, ButtonHeight);
        _buttonClaim.GetComponent<IButtonProperties>()!.SetColor(isActive ? ColorType.Blue : ColorType.Green);
        _buttonClaim.GetComponent<ISetButtonIconText>()!
            .SetTextButton(_showing is { IsShowAds: true } ? TextID.Continue : TextID.Text_Button_Claim);
    }

    public override void Exhibit()
    {
        OnShowReward2(ItemData.GetConfigs("Coin|250,Joker|2,UnlimitedLive|90,Ticket|3,Jackpot|1"), null);
        OnShowWatchAds(RewardedVideoFromType.Non, null);
    }
}
