using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>The gifts of the paid edition. One press claims all whose level is won.</summary>
[Popup(typeof(IPremiumReward))]
public sealed class PopupPremiumReward : PrizePopup, IPremiumReward
{
    private const float RowStep = 130;

    private readonly List<int> _rewardUnlockeds = [];
    private IItemsCreator _items = null!;
    private ScrollRect _scrollRect = null!;
    private GameObject _buttonClaim = null!;
    private int _levelRequired;

    private static IReadOnlyList<PremiumRewardData> Rewards => Configs.GetPremiumRewards(GamePrefs.IndexPremiumReward);

    private static IReadOnlyList<int> LevelUnlocks => RemoteConfig.LevelUnlockPremiumRewards;

    private static int Count => Math.Min(Rewards.Count, LevelUnlocks.Count);

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 810);
        panel.Ribbon(TextID.Text_Premium_User);
        panel.Warden(CharacterAnimation.Happy);
        panel.Anchored(Anchor.Center, 0, -160).CloseButton();
        _scrollRect = panel.RectChild("Gifts").Sized(540, 4.2f * RowStep).Anchored(Anchor.Top, 0, -90)
            .Scroll(list => _items = list.Column(10).Items(static row => row.With<ItemPremiumRewards>(static item => item.Build())))
            .GetComponent<ScrollRect>()!;
        _buttonClaim = panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, ButtonClaim).Sized(360, 110)
            .Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    public void OnShow(Callback? onClose) => OpenPopup(onClose, canClose: !GamePrefs.HasPremiumRewards);

    public override void OnOpenPopup()
    {
        FindUnlocked();
        _items.InitItems<IItemPremiumReward>(Count, static (row, i) =>
            row.SetData(Rewards[i].listItem, LevelUnlocks[i], LevelUnlocks[i] < GamePrefs.MaxLevel, GamePrefs.IsClaimedPremiumReward(i)));
        var isFinished = GamePrefs.ClaimedPremiumReward;
        _buttonClaim.GetComponent<ISetButtonIconText>()!.SetTextButton(isFinished ? TextID.Text_Button_Ok : TextID.Text_Button_Claim);
        // It looks off but still answers, with the level that is missing.
        _buttonClaim.GetComponent<IButtonProperties>()!.SetColor(isFinished || _rewardUnlockeds.Count > 0
            ? ColorType.Green
            : ColorType.Gray);
        if (Count > 2 && LevelUnlocks[2] < GamePrefs.MaxLevel)
            _scrollRect.Content!.AnchoredPosition = new(0, Math.Max(0, Count * RowStep - _scrollRect.gameObject.Rect!.Size.Y));
    }

    private void FindUnlocked()
    {
        _rewardUnlockeds.Clear();
        for (var i = 0; i < Count && !GamePrefs.ClaimedPremiumReward; i++)
        {
            _levelRequired = LevelUnlocks[i];
            if (GamePrefs.IsClaimedPremiumReward(i))
                continue;
            if (_levelRequired >= GamePrefs.MaxLevel)
                break;
            _rewardUnlockeds.Add(i);
        }
    }

    public void ButtonClaim()
    {
        if (IsBusy)
            return;
        if (_rewardUnlockeds.Count > 0)
            StepAside(Claim);
        else if (GamePrefs.ClaimedPremiumReward)
            ClosePopup();
        else
            PanelHelper.OnShowNoticeFormat(TextID.Lock_Message_Premium_Reward, _levelRequired);
    }

    private void Claim()
    {
        List<ItemData> items = [];
        foreach (var index in _rewardUnlockeds)
        {
            Configs.MergeReward(Rewards[index].listItem, items);
            GamePrefs.SetClaimedPremiumReward(index);
            _items.Items[index].GetComponent<IItemPremiumReward>()!.SetClaimed();
            EventAnalyticConfigs.LogEventClaimPremiumReward(index);
        }
        GamePrefs.ClaimedPremiumReward = LevelUnlocks[Count - 1] < GamePrefs.MaxLevel;
        SetActiveButtonClose(isActive: true, canClose: true);
        PanelHelper.ShowReward(items, Reopen);
    }
}
