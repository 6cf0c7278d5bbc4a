using System;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>Whether a video may be watched now; if not, from when.</summary>
public delegate bool CheckEndTime(out DateTime? endTime);

/// <content>Videos in place of a price, on popups that have a <see cref="VideoBuilding.VideoButton"/>.</content>
public static partial class PanelHelper
{
    /// <summary>Lets the button pulse or count down. A press asks again, and tells the time left if there is no video.</summary>
    public static void CheckVideoReady(GameObject? popupObject, CheckEndTime onCheckVideo, Callback? onWatchAds)
    {
        if (onCheckVideo(out var endTime))
            SetButtonRewardedVideoReady(popupObject, OnPress);
        else
            SetButtonRewardedVideoCountdown(popupObject, endTime, OnPress);

        void OnPress()
        {
            if (onCheckVideo(out var nextTime))
                onWatchAds?.Invoke();
            else if (nextTime - TimeHelper.Now is { } rest)
                OnShowNotice($"{TextManager.GetText(TextID.Text_Next_Life)}\n{((int)rest.TotalSeconds).ToHMSString()}");
        }
    }

    /// <summary>The check for a video without an allowance.</summary>
    public static bool IsAlwaysReady(out DateTime? endTime)
    {
        endTime = null;
        return true;
    }

    public static void SetButtonRewardedVideoReady(GameObject? popup, Callback? onClick)
        => popup?.GetComponent<ISetButtonRewardedVideo>()?.SetReady(onClick);

    public static void SetButtonRewardedVideoCountdown(GameObject? popup, DateTime? endTime, Callback? onClick)
        => popup?.GetComponent<ISetButtonRewardedVideo>()?.SetCountdown(endTime, onClick);

    public static void OnAddItemByAds(GameObject? popupObject) => popupObject?.GetComponent<IRefillItem>()?.OnClickWatchAds();

    /// <summary>Offers a puzzle ticket to a player who has none.</summary>
    public static void AddBrainOutTicket(GameObject popup)
    {
        if (!SetUpVideo(popup, !GamePrefs.HasBrainOutTicket && RemoteConfig.VideoBrainOutTicketEnabled))
            return;
        var item = new ItemData(ItemType.BrainOutTicket, 1);
        OfferVideo(popup, item, ColorType.Yellow, GamePrefs.HasVideoBrainOutTicket, "BrainOutTicket", () =>
        {
            GamePrefs.NextVideoBrainOutTicket();
            PayVideo(popup, item, RewardedVideoFromType.BuyMoreBrainOutTickets);
        });
    }

    /// <summary>One is always to be had. It counts as one of those for puzzle tickets.</summary>
    public static void AddIceBooster(GameObject popup)
    {
        SetUpVideo(popup, isOffered: true);
        var item = new ItemData(ItemType.ParkingJamIceBooster, 1);
        OfferVideo(popup, item, ColorType.Blue, IsAlwaysReady, "ParkingJamIce", () =>
        {
            GamePrefs.NextVideoBrainOutTicket();
            PayVideo(popup, item, RewardedVideoFromType.AddBooster);
        });
    }

    /// <summary>Offers more moves for a level of the map. After the video the popup stays away: the callback starts the level.</summary>
    public static void AddMoveAtStartLevel(GameObject popup, LevelType levelType, Callback? onAdsWatched)
    {
        if (!SetUpVideo(popup, levelType == LevelType.Saga && RemoteConfig.VideoAdd3MovesEnabled))
            return;
        var item = new ItemData(ItemType.AddMoves, RemoteConfig.AddMovesStartLevelNumber);
        OfferVideo(popup, item, ColorType.Red, GamePrefs.HasVideoAdd3Moves, "Add3Moves", () =>
        {
            // For a level that has begun without them it would come too late.
            if (!popup.Exists())
                return;
            GamePrefs.NextVideoAdd3Moves();
            AddMoveAtStartLevel(popup, levelType, onAdsWatched);
            popup.GetComponent<IPopupBehaviour>()!.CloseWith(onAdsWatched);
            AnalyticsManager.LogShowRewardedVideo(RewardedVideoFromType.Add3MovesAtStartLevel);
        });
    }

    private static bool SetUpVideo(GameObject popup, bool isOffered)
    {
        popup.GetComponent<SetContentPopupBuyItem>()!.SetUpSize(isOffered);
        return isOffered;
    }

    /// <summary>The popup steps aside for the video, and comes back as it was unless that is watched to its end.</summary>
    private static void OfferVideo(
        GameObject popup, ItemData item, ColorType color, CheckEndTime onCheckVideo, string placement, Callback onRewarded)
    {
        var icon = UIFactory.GetSpriteItemRewards(item.itemType);
        CheckVideoReady(popup, onCheckVideo, () => StartClosePopup(popup, () => AdsManager.ShowRewardedAd(OnResult, placement)));
        popup.GetComponent<ISetButtonRewardedVideo>()!.SetEventCountdownFinished(null);
        popup.GetComponent<ISetCurrentRefillItem>()?.OnSetAddItem(icon, color);
        popup.GetComponent<SetContentPopupBuyItem>()!.ButtonAds.GetComponent<ISetCostIcon>()
            ?.OnSetIcon(icon, item.number, Configs.FORMAT_AMOUNT_REWARD);

        void OnResult(RewardedAdResult result)
        {
            if (result == RewardedAdResult.Rewarded)
                onRewarded();
            else
                StartOpenPopup(popup, null);
        }
    }

    /// <summary>The popup comes back after the reward, without the offer. It may have gone with its scene under the video.</summary>
    private static void PayVideo(GameObject popup, ItemData item, RewardedVideoFromType fromType)
    {
        PanelReward.ClaimReward(item);
        AnalyticsManager.LogShowRewardedVideo(fromType);
        if (!popup.Exists())
            return;
        SetUpVideo(popup, isOffered: false);
        ShowReward2([item], () => StartOpenPopup(popup, null));
    }
}
