using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IDailyReward : IPopup;

/// <summary>A week of gifts, one a day.</summary>
[Popup(typeof(IDailyReward))]
public sealed class PopupDailyRewards : PrizePopup, IDailyReward
{
    private const int Columns = 3;
    private const float TileWidth = 174;
    private const float TileHeight = 186;
    private const float Gap = 12;

    private readonly List<IItemDailyReward> _itemDailies = [];
    private DailyRewardData[] _rewardDatas = [];
    private GameObject _buttonClaim = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 850);
        panel.Ribbon(TextID.Title_DailyRewards);
        panel.Warden(CharacterAnimation.Happy);
        panel.Anchored(Anchor.Center, 0, -165).CloseButton();
        for (var day = 0; day < Configs.NumberItemDailyReward; day++)
        {
            var isLast = day == Configs.NumberItemDailyReward - 1;
            var tile = panel.RectChild($"Day{day + 1}").Sized(isLast ? Columns * (TileWidth + Gap) - Gap : TileWidth, TileHeight)
                .Anchored(Anchor.Top, isLast ? 0 : (day % Columns - 1) * (TileWidth + Gap), -90 - day / Columns * (TileHeight + Gap));
            var item = isLast ? tile.AddComponent<ItemDailyReward>() : tile.AddComponent<ItemDailyReward2>();
            item.Build();
            _itemDailies.Add(item);
        }
        _buttonClaim = panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, ButtonClaim, 44, "icons/icon-video")
            .Sized(380, 110).Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    public override void OnOpenPopup()
    {
        DailyCalendar.RollOver();
        _rewardDatas = Configs.GetDailyRewardDatas(GamePrefs.CountWeek);
        for (var day = 0; day < _itemDailies.Count; day++)
        {
            var isToday = day == GamePrefs.DayOfDailyRewards;
            _itemDailies[day].SetData(_rewardDatas[day], day + 1, GamePrefs.IsClaimedDailyRewards(day), isToday, OnClaimReward);
            _itemDailies[day].CanClaim = true;
        }
        if (DailyCalendar.IsTodayFree)
            _itemDailies[0].SetAsFree();
        ShowVideoIcon(_buttonClaim, !DailyCalendar.IsTodayFree);
        _buttonClaim.SetActive(!DailyCalendar.IsTodayClaimed);
    }

    public void ButtonClaim() => OnClaimReward(GamePrefs.DayOfDailyRewards);

    public void OnClaimReward(int dayIndex)
    {
        if (IsBusy || dayIndex != GamePrefs.DayOfDailyRewards || DailyCalendar.IsTodayClaimed)
            return;
        if (DailyCalendar.IsTodayFree)
        {
            StepAside(() => Grant(dayIndex));
            return;
        }
        StepAside(() => WatchVideo("DailyRewards", () =>
        {
            Params.Days = dayIndex + 1;
            AnalyticsManager.LogShowRewardedVideo(RewardedVideoFromType.DailyRewards);
            Grant(dayIndex);
        }));
    }

    private void Grant(int dayIndex)
    {
        var items = _rewardDatas[dayIndex].listItem;
        GamePrefs.SetClaimedDailyRewards(dayIndex, true);
        AnalyticsManager.LogGetItems(items, GetFromType.DailyRewards);
        PanelHelper.SetActiveSagaIcon(typeof(IDailyReward), false);
        if (RemoteConfig.VideoX2DailyRewardEnabled)
            PanelHelper.ShowRewardX2(RewardedVideoFromType.X2DailyReward, items, OnRewardClosed, null);
        else
            PanelHelper.ShowReward(items, OnRewardClosed);

        void OnRewardClosed()
        {
            _itemDailies[dayIndex].SetClaimed(null);
            ClosePopup(playAnimation: false);
        }
    }
}
