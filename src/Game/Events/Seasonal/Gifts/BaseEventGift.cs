/*
 * Runs the shop's rules: what is given, what a trade costs and when other gifts come. OpenPopup
 * picks the state, either the end reward or the shop with or without a present over it, and
 * OnClickButton acts on that state in the same order of precedence. Redeemed gifts, the current
 * set and the time of the next one live in GamePrefs, while the collected amount and the pending
 * present live in this object. Most actions close the popup first, do their work and then open it
 * again.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>
/// The gift shop of a themed event. It begins with a present, then trades what the player collects for gifts, and at the event's
/// end turns what is left into boosters.
/// </summary>
public abstract partial class BaseEventGift : BasePopupHasButton
{
    private readonly List<ItemData> _freeRewards = [new(ItemType.UnlimitedLive, 60), new(ItemType.EventItem, 10)];

    /// <summary>
    /// Holds the shop's gifts or, at the event's end, the end reward. Redeem and the redeemed flags
    /// go by the position in this list.
    /// </summary>
    private List<ItemData> _rewardDatas = [];
    /// <summary>
    /// New gifts can be had without a video.
    /// </summary>
    private bool _freeRefresh;
    private bool _freeReward;
    private bool _eventEnded;
    private bool _endReward;

    public abstract EventItemType EventItemType { get; }

    /// <summary>How many the player has collected. They last as long as the popup does.</summary>
    protected internal int _CurrentItem { get; set; }

    /// <summary>The present of the beginning is still to be had.</summary>
    protected internal bool _FreeReward { get; set; }

    protected abstract TextID _Title { get; }

    protected abstract TextID _Wish { get; }

    protected abstract TextID _ItemName { get; }

    protected abstract UserAvatarType _avatarReward { get; }

    protected abstract bool _Ended { get; }

    protected virtual DateTime? _EndTime => GamePrefs.EventEndTime;

    /// <summary>
    /// The last case is the video: one refresh is allowed per wait, and setting the next time
    /// clears the flag that marks it as used.
    /// </summary>
    private bool CanRefresh => _endReward || _freeReward || _freeRefresh || !GamePrefs.IsRefreshedRedeem;

    /// <summary>Two things: the dearest boosters that this many collectables buy, made up with lives.</summary>
    internal static List<ItemData> GetEndRewards(int count)
    {
        List<ItemData> rewards = [];
        // Each booster takes what it can and passes the remainder on, so the order decides the
        // result. If the prices were 50, 20 and 10, a count of 70 would buy one police car, then
        // one clown, and leave nothing for the joker.
        foreach (var booster in (ItemType[])[ItemType.PoliceCar, ItemType.Clown, ItemType.Joker])
        {
            (var number, count) = int.DivRem(count, Configs.GetPumpkinPrice(booster, 1));
            if (number > 0)
                rewards.Add(new ItemData(booster, number));
        }
        // Too little for a single booster still earns a joker, and the next step puts lives before
        // it. A count of 0 thus gives 30 of UnlimitedLive and one joker.
        if (rewards.Count == 0)
            rewards.Add(new ItemData(ItemType.Joker, 1));
        if (rewards.Count == 1)
            rewards.Insert(0, new ItemData(ItemType.UnlimitedLive, 30));
        return rewards;
    }

    /// <summary>Set up at every opening: an end reward that was kept from the last one would be paid again.</summary>
    public override void OpenPopup(Callback? onClose = null, bool canClose = true)
    {
        (_endReward, _freeReward, _eventEnded) = (_Ended, _FreeReward && !_Ended, false);
        base.OpenPopup(onClose, canClose);
        // The end reward borrows the gifts' list, so LoadGifts must not run here: it would replace
        // the reward before it is claimed.
        if (_endReward)
        {
            _rewardDatas = GetEndRewards(_CurrentItem);
            UpdateView();
            return;
        }
        // Done even when a present is shown first, so that the gifts are ready once it is claimed.
        LoadGifts();
        _countdownEvent.FinishTime = _EndTime;
    }

    public override void OnClickButton()
    {
        if (!CanRefresh)
            return;
        if (_endReward)
            PlayCloseAnimationCallback(ClaimEndReward);
        else if (_freeReward)
            PlayCloseAnimationCallback(ClaimFreeReward);
        else if (_freeRefresh)
            RefreshAndWait(byClick: true);
        else
            PlayCloseAnimationCallback(() => AdsManager.ShowRewardedAd(OnVideo, "RedeemGift"));
    }

    /// <summary>
    /// Wipes the slate for the next event: nothing collected, a present waiting, and no wait before
    /// the first refresh. The reward was worked out at opening, so clearing the count doesn't
    /// change it.
    /// </summary>
    private void ClaimEndReward()
    {
        (_CurrentItem, _FreeReward, GamePrefs.NextVideoTradeItemTime) = (0, true, null);
        PanelHelper.ShowReward(_rewardDatas, () => ClosePopup(playAnimation: false));
    }

    private void ClaimFreeReward()
    {
        // The property keeps the present from returning at the next opening, the field turns this
        // view into the shop. The redraw happens while the popup is closed, before it opens again.
        _freeReward = _FreeReward = false;
        UpdateView();
        GamePrefs.SetBoughtAvatar(_avatarReward, true);
        PanelHelper.ShowReward(_freeRewards, PlayOpenAnimation);
    }

    private void OnVideo(RewardedAdResult result)
    {
        // A video that was not watched to its reward changes nothing, but the popup comes back
        // either way.
        if (result == RewardedAdResult.Rewarded)
        {
            // Uses up the one refresh of this wait. The time of the next set is left as it is, so
            // the countdown goes on.
            GamePrefs.IsRefreshedRedeem = true;
            Refresh(byClick: true);
        }
        PlayOpenAnimation();
    }

    private void RefreshAndWait(bool byClick)
    {
        // Must come before Refresh. Reading the set's index after the wait has run out moves to
        // the next set by itself, so with the old time still there the player would skip one.
        GamePrefs.NextVideoTradeItemTime = TimeHelper.GetNextDateTime(Configs.TimeRefreshVideo);
        Refresh(byClick);
    }

    private void Refresh(bool byClick)
    {
        if (byClick)
        {
            // Put together before the refresh, which clears the redeemed flags and replaces the
            // list. A redeemed gift is logged with 0: two jokers left and a clown taken give
            // "Joker|2,Clown|0".
            var gifts
                = _rewardDatas.Select(static (gift, i) => $"{gift.itemType}|{(GamePrefs.IsEventRewardRedeemed(i) ? 0 : gift.number)}");
            AnalyticsManager.LogRefreshGift(EventItemType, _CurrentItem, string.Join(',', gifts));
        }
        GamePrefs.RefreshEventRewards();
        LoadGifts();
    }

    private void LoadGifts()
    {
        var isAdventure = GamePrefs.CurrentChallengeType == ChallengeType.Adventure;
        // Reading the index may itself start a new set and a new wait, so the time is looked at
        // only afterwards. In the adventure lives are exchanged for tickets one for one: 3 lives
        // become 3 tickets, while UnlimitedLive stays.
        _rewardDatas = Configs.GetEventRewardDatas(GamePrefs.IndexEventReward).ConvertAll(gift
            => isAdventure && gift is { itemType: ItemType.Live, number: > 0 } ? new ItemData(ItemType.Ticket, gift.number) : gift);
        _freeRefresh = _eventEnded || GamePrefs.NextVideoTradeItemTime is null;
        UpdateView();
        if (!_freeRefresh)
            _countdownRefresh.FinishTime = GamePrefs.NextVideoTradeItemTime;
    }

    /// <summary>
    /// With the event over, the countdown to new gifts is hidden. If the video of this wait was
    /// already used, the button would stay gray with nothing to wait for, so the refresh becomes
    /// free. An unused video is still asked for.
    /// </summary>
    private void OnEventEnded()
    {
        (_eventEnded, _freeRefresh) = (true, _freeRefresh || !CanRefresh);
        UpdateView();
    }

    /// <summary>
    /// Takes the price from what was collected, or offers the way to the challenge when that is too
    /// little. Having exactly the price is enough, so the amount never falls below zero here.
    /// </summary>
    private void Redeem(int index)
    {
        var gift = _rewardDatas[index];
        var price = Configs.GetPumpkinPrice(gift.itemType, gift.number);
        if (_CurrentItem >= price)
        {
            // Logged before the price is taken, so the entry holds the amount from before the
            // trade.
            AnalyticsManager.LogRedeemGift(EventItemType, _CurrentItem, gift.itemType, gift.number);
            GamePrefs.SetEventRewardRedeemed(index, true);
            _CurrentItem -= price;
            UpdateView();
            PanelHelper.ShowReward(gift, PlayOpenAnimation);
        }
        else if (_eventEnded || PanelHelper.GetInstance<IPopupConfirm>() is not { } confirm)
        {
            PlayOpenAnimation();
        }
        else
        {
            confirm.OnShowPopup(TextManager.GetText(TextID.Text_redeem_failed), WithNames(TextID.Text_message_not_enough_pumpkin),
                TextManager.GetText(TextID.Text_button_Enter), UIFactory.GetChallengeBigIcon(GamePrefs.CurrentChallengeType),
                GoToChallenge, PlayOpenAnimation);
            if (RushManager.IsRushEnded)
                confirm.DisableButton();
        }
    }

    private void GoToChallenge()
    {
        ClosePopup(playAnimation: false);
        PanelHelper.ShowChallengePopup(null);
    }

    /// <summary>Fills in what is collected, and where.</summary>
    private string WithNames(TextID text) => string.Format(TextManager.GetText(text), TextManager.GetText(_ItemName), TextManager.GetText(
        GamePrefs.CurrentChallengeType == ChallengeType.Adventure ? TextID.MainGame_Text_Adventure : TextID.Title_Reward_Rush));
}
