using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>
/// Nearly every reward reaches the player through this popup. It books the things at once, shows them one by one, and
/// closes when they have flown to their counters. Rewards that come meanwhile are booked too and wait for their turn. Callers are
/// called back when all are taken, or what they do next would come over the rest.
/// </summary>
[Popup(typeof(IReward))]
public sealed partial class PanelReward : BasePopup, IReward
{
    private const float DelayShowItem = 0.5f;

    private static readonly PerGame<RewardedVideoFromType> _rewardedVideoFromType = new(() => RewardedVideoFromType.Non);

    private readonly Queue<Showing> _waiting = [];
    private readonly Queue<Callback> _followers = [];
    private Showing? _showing;
    private Showing? _lastAsked;
    private int _shownCount;
    private float _time;
    private bool _canClose;

    /// <summary>It is claimed, or waits for a video: its buttons do nothing.</summary>
    private bool _isBusy;

    /// <summary>Where the last offer of a video came from.</summary>
    public static RewardedVideoFromType RewardedVideoFromType
    {
        get => _rewardedVideoFromType.Value;
        set => _rewardedVideoFromType.Value = value;
    }

    protected override AudioClip? OpenPopupSound => SoundFactory.ShowReward;

    private ICurrentCoinHandler CoinBar => GetComponent<ICurrentCoinHandler>()!;

    private IEnumerable<RewardItems> Rows => _rows.Items.Select(static row => row.GetComponent<RewardItems>()!);

    /// <summary>How many of a kind are booked but still lie on the sheet: a counter that appears now leaves them out.</summary>
    public static int GetUncollected(ItemType itemType)
    {
        if (PanelHelper.GetInstance<IReward>(autoSpawn: false) is not PanelReward popup)
            return 0;
        return popup._waiting.Append(popup._showing).Sum(showing => showing?.CountUncollected(itemType) ?? 0);
    }

    public IReward OnShowReward(List<ItemData> itemDatas, Callback? onClose) => ShowList(itemDatas, onClose, grants: true);

    public void OnShowReward(List<ItemData> itemDatas, string title, Callback? onClose) => OnShowReward(itemDatas, onClose);

    public IReward OnShowReward2(List<ItemData> itemDatas, Callback? onClose) => ShowList(itemDatas, onClose, grants: false);

    public void OnShowReward(ItemData itemData, Callback? onClose)
    {
        ClaimReward(itemData);
        Enqueue(new Showing([itemData], onClose, IsForceToLoading: false));
    }

    public void OnShowReward(ItemData itemData, string title, Callback? onClose) => OnShowReward(itemData, onClose);

    public void OnShowWatchAds(RewardedVideoFromType fromType, Callback<bool>? onAdsWatched)
    {
        if (_lastAsked is not { } showing)
            return;
        RewardedVideoFromType = fromType;
        (showing.IsShowAds, showing.VideoFromType, showing.OnAdsWatched) = (true, fromType, onAdsWatched);
        if (ReferenceEquals(showing, _showing))
            SetActiveButton(true);
    }

    public void BlockClosePanel(bool block) => (_canClose, BlockClosePopup) = (!block, block);

    /// <summary>While the things are still coming in, it only hurries them.</summary>
    public void Claim()
    {
        if (_showing is not { } showing || _isBusy)
            return;
        if (!_canClose)
        {
            Hurry();
            return;
        }
        _isBusy = true;
        if (showing.IsForceToLoading)
            Loading.Reload();
        else if (!HasMovingItem(showing.Items, out var isShowCoin))
            ClosePopup();
        else if (isShowCoin)
            CoinBar.OnShowToCollectCoin(() => Collect(() => CoinBar.OnHide(CloseHidden)), null);
        else if (MainMenu.Active && MainMenu.ShowSaga && MainGame.LevelType == LevelType.Saga)
            PanelHelper.ShowSagaIcons(parent: null, () => Collect(CloseHidden), autoSpawn: false);
        else
            Collect(CloseHidden);
    }

    public void WatchAds()
    {
        if (_showing is not { IsShowAds: true, Rate: 1 } showing || !_canClose || _isBusy)
            return;
        _isBusy = true;
        AdsManager.ShowRewardedAd(result =>
        {
            _isBusy = false;
            var isRewarded = result == RewardedAdResult.Rewarded;
            if (isRewarded)
                Double(showing);
            showing.OnAdsWatched?.Invoke(isRewarded);
        });
    }

    protected override void OnFrame()
    {
        if (_showing is not { } showing || _time >= showing.Duration)
            return;
        _time += Clock.UnscaledDeltaTime;
        if (Input.Touch is { Phase: TouchPhase.Ended } && UserInput.Enabled)
            Hurry();
        else
            ShowDueItems(showing);
    }

    private PanelReward ShowList(List<ItemData> itemDatas, Callback? onClose, bool grants)
    {
        var items = TakeOutOrders(itemDatas, out var hasNewLevel);
        if (grants)
            ClaimRewards(items);
        if (items.Count > 0)
        {
            Enqueue(new Showing(items, onClose, hasNewLevel));
            return this;
        }
        if (hasNewLevel)
            Loading.Reload();
        else
            onClose?.Invoke();
        _lastAsked = null;
        return this;
    }

    private void Enqueue(Showing showing)
    {
        _waiting.Enqueue(_lastAsked = showing);
        ShowNext();
    }

    private void ShowNext()
    {
        if (_showing is not null || !_waiting.TryDequeue(out var showing))
            return;
        (_showing, _shownCount, _time, _isBusy) = (showing, 0, 0, false);
        _rows.InitItems<RewardItems>(showing.RowCount, static (row, _) => row.Clear());
        LayOut(showing);
        SetActiveButton(showing.IsShowAds);
        OpenPopup(() =>
        {
            _showing = null;
            if (showing.OnClose is { } follower)
                _followers.Enqueue(follower);
            ShowNext();
            while (_showing is null && _followers.TryDequeue(out var then))
                then();
        });
        BlockClosePanel(true);
        ShowDueItems(showing);
    }

    private void Hurry()
    {
        if (_showing is not { } showing || _time >= showing.Duration && _canClose)
            return;
        _time = showing.Duration;
        ShowDueItems(showing);
    }

    private void ShowDueItems(Showing showing)
    {
        for (; _shownCount < showing.Items.Count && _shownCount * DelayShowItem <= _time; _shownCount++)
        {
            var item = showing.Items[_shownCount];
            if (item.itemType == ItemType.MaxLive)
                item.number = GamePrefs.MaxLives;
            Rows.ElementAt(_shownCount / showing.MaxItem).Add(item);
        }
        if (_time < showing.Duration)
            return;
        BlockClosePanel(false);
        _buttons.ScaleTo(1, 0.2f, Easers.BackOut, static () => Log.Info("Reward ready"));
    }

    private void Double(Showing showing)
    {
        showing.Rate = 2;
        ClaimRewards(showing.Items.FindAll(static item => !item.itemType.ExceptionItemType()));
        if (showing.VideoFromType != RewardedVideoFromType.Non)
            AnalyticsManager.LogShowRewardedVideo(showing.VideoFromType);
        // The scene may have ended under the video.
        if (!this.Exists())
            return;
        SetActiveButton(false);
        foreach (var row in Rows)
            row.MultipleReward(showing.Rate);
    }

    /// <summary>In a level only boosters and coins have somewhere to fly to, and the first of them decides on the coin bar.</summary>
    private static bool HasMovingItem(List<ItemData> items, out bool isShowCoin)
    {
        var scene = Game.Current.Scenes.Active.Name;
        isShowCoin = false;
        if (scene == Scenes.MainMenu)
            return items.Exists(static item => item.itemType is not (ItemType.Avatar or ItemType.AvatarBorder));
        if (scene is not (Scenes.MainGame or Scenes.ParkingJam))
            return false;
        var first = items.FindIndex(item => item.itemType is ItemType.Coin or ItemType.ParkingJamIceBooster
            || (scene == Scenes.MainGame && item.itemType.ToBoosterType() != BoosterType.None));
        isShowCoin = first >= 0 && items[first].itemType == ItemType.Coin;
        return first >= 0;
    }

    private void Collect(Callback onLanded)
    {
        foreach (var row in Rows)
            row.KeepPositions();
        PlayCloseAnimationCallback(() =>
        {
            _showing!.IsCollected = true;
            foreach (var row in Rows)
                row.CollectRewards();
            CollectItemRewards.WhenLanded(onLanded);
        });
    }

    private void CloseHidden() => ClosePopup(playAnimation: false);

    /// <summary>One call's rewards, from its booking to the close.</summary>
    private sealed record Showing(List<ItemData> Items, Callback? OnClose, bool IsForceToLoading)
    {
        public bool IsShowAds { get; set; }

        public RewardedVideoFromType VideoFromType { get; set; }

        public Callback<bool>? OnAdsWatched { get; set; }

        public int Rate { get; set; } = 1;

        public bool IsCollected { get; set; }

        public int MaxItem => Items.Count > 4 ? 3 : 2;

        public int RowCount => (Items.Count - 1) / MaxItem + 1;

        /// <summary>Until it can be claimed.</summary>
        public float Duration => RowCount * MaxItem * DelayShowItem;

        public int CountUncollected(ItemType itemType)
            => IsCollected ? 0 : Rate * Items.Where(item => item.itemType == itemType).Sum(static item => Math.Max(0, item.number));
    }
}
