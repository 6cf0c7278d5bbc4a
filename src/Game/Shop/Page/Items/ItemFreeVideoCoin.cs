/*
 * Gives coins for watching a video and shows either a button or a countdown to the next one. Build
 * makes the parts and must come before SetData. A click goes through the owner's callback, if
 * there is one, to Watch, which claims the reward, refreshes the card and at last runs what the
 * owner returned.
 */
using System;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IItemFreeCoin
{
    TypeIAP TypeIAP { get; }

    /// <param name="data">What the video gives.</param>
    /// <param name="onPrepareBuyItem">Gets what starts the video, and returns what is to run after it.</param>
    void SetData(ShopIAPData data, Func<Callback, Callback?>? onPrepareBuyItem);
}

/// <summary>A few coins for a video, this many times a day.</summary>
public sealed class ItemFreeVideoCoin : Component, IItemFreeCoin, ITakeButtonClick
{
    private GameObject _amountCoin = null!;
    private GameObject _buttonWatchAds = null!;
    private GameObject _objectCountdown = null!;
    private TimeCountdown _textCountdown = null!;
    private Func<Callback, Callback?>? _onPrepareBuyItem;
    private Callback? _onResult;
    /// <summary>
    /// Set from the click until the video reports its result, so that further clicks start nothing.
    /// </summary>
    private bool _isWatching;

    public TypeIAP TypeIAP { get; private set; } = TypeIAP.NonOffer;

    public void Build()
    {
        gameObject.CoinCard(out var icon, out _amountCoin);
        icon.Sprite = SpriteFactory.GetSpriteIconIAP(0);
        _buttonWatchAds = gameObject.Button("FreeButton", ColorType.Yellow, TextID.Text_Button_Free_Coin,
            OnClickButton, 30, "icons/icon-video")
            .AtFootOfCard();
        _objectCountdown = gameObject.RectChild("Countdown").Image("ui/pill").AtFootOfCard();
        _textCountdown = _objectCountdown.Countdown(28);
        // Brings the button back without asking GamePrefs again.
        _textCountdown.Callback = () => SetReady(true);
    }

    public void SetData(ShopIAPData data, Func<Callback, Callback?>? onPrepareBuyItem)
    {
        (TypeIAP, _onPrepareBuyItem) = (data.bundleID, onPrepareBuyItem);
        // An absent or empty list shows 0 coins.
        PanelHelper.SetText(_amountCoin, PanelHelper.FormatNumberCoin(data.itemShopDatas is [var coins, ..] ? coins.number : 0));
        CheckReady();
    }

    public void OnClickButton()
    {
        if (_isWatching)
            return;
        _isWatching = true;
        // The owner gets Watch and decides when to run it. Without an owner the video starts at
        // once and nothing runs after it.
        if (_onPrepareBuyItem is null)
            Watch();
        else
            _onResult = _onPrepareBuyItem(Watch);
    }

    private void Watch() => AdsManager.ShowRewardedAd(result =>
    {
        _isWatching = false;
        // The reward is read from the video_coin row, not from the data that SetData was given.
        var reward = Configs.GetIAPDataByType(TypeIAP.video_coin).itemShopDatas ?? [];
        if (result.IsRewarded())
        {
            // Claimed before the check that the card still exists, so the player keeps the coins
            // and the video is counted even if the scene is gone.
            PanelHelper.ClaimRewards(reward);
            GamePrefs.NextVideoFreeCoin();
            AnalyticsManager.LogShowRewardedVideo(RewardedVideoFromType.ShopFreeCoin);
        }
        // The scene may have ended under the video.
        if (!this.Exists())
            return;
        CheckReady();
        // After a reward the owner's callback waits for the display to close; without one it runs
        // directly.
        if (result.IsRewarded())
            PanelHelper.ShowReward2(reward, () => _onResult?.Invoke());
        else
            _onResult?.Invoke();
    }, "");

    /// <summary>
    /// The shift keeps the remaining time right: if the device is two hours ahead of the game, a
    /// next video at 10:00 is counted down to 12:00.
    /// </summary>
    private void CheckReady()
    {
        SetReady(GamePrefs.HasVideoFreeCoin(out var nextTime));
        // The countdown goes by the device's clock, the videos by the game's.
        _textCountdown.FinishTime = nextTime + (TimeHelper.CurrentDateTime - TimeHelper.Now);
    }

    /// <summary>
    /// Exactly one of the two is visible, as they share the foot of the card.
    /// </summary>
    private void SetReady(bool isReady)
    {
        _buttonWatchAds.SetActive(isReady);
        _objectCountdown.SetActive(!isReady);
    }
}
