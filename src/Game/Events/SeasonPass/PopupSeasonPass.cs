using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

public interface ISeasonPass : IPopup;

/// <summary>
/// The season's ladder of stages with its three tracks of rewards. It also hands out what is left when the season is over.
/// Whoever opens it loads the season's bundles first.
/// </summary>
[Popup(typeof(ISeasonPass))]
public sealed partial class PopupSeasonPass : BasePopupHasTitle, ISeasonPass
{
    /// <summary>Hidden for another popup, but still open.</summary>
    private bool _isAside;

    /// <summary>It is in front, and nothing is under way.</summary>
    private bool _isIdle;

    public override void Exhibit() => SeasonAssetBundle.LoadWithConfigs(_ => OpenPopup());

    public override void OnOpenPopup()
    {
        _scroll.enabled = false;
        if (!_isAside && SeasonAssetBundle.HasBoth)
            SetUp();
        _isAside = false;
    }

    public override void OnOpenComplete()
    {
        _scroll.enabled = true;
        CheckUnlockMilestone();
    }

    public override void OnClosePopup(bool viaButton) => _isIdle = false;

    private void StepAside(Callback callback)
    {
        _isAside = true;
        PlayCloseAnimationCallback(callback);
    }

    /// <summary>One season may end and the next begin on the same visit, so nothing is kept from an earlier opening.</summary>
    private void SetUp()
    {
        SetTitle(SeasonConfigsAssetBundle.GetTitle());
        InitMilestone();
        foreach (var column in _columns)
            InitItems(column);
        RefreshButtons();
        _countdown.gameObject.SetActive(GamePrefs.DuringSeason && !GamePrefs.SeasonOver);
        _countdown.FinishTime = _countdown.gameObject.ActiveSelf ? GamePrefs.SeasonEndTime : null;
    }

    private void InitItems(Column column)
    {
        var track = column.Track;
        while (column.Cells.Count < SeasonTrack.StageCount)
            column.Cells.Add(AddCell(column));
        for (var stage = 0; stage < column.Cells.Count; stage++)
        {
            var cell = column.Cells[stage];
            if (track.GetRewards(stage) is [var single])
                cell.SetData(single);
            else
                cell.SetData(index => ViewRewards(column, index));
            cell.SetData(stage, index => OnSelectItem(column, index));
            cell.SetData(track.IsClaimed(stage), track.CanClaim(stage), track.IsHeld);
        }
    }

    private void RefreshButtons()
    {
        foreach (var (track, button, _) in _columns)
        {
            button.GetComponent<ISetButtonIconText>()!.SetTextButton(track.IsHeld ? TextID.text_claim_all : TextID.text_active);
            var look = button.GetComponent<ISetButtonInteractable>()!;
            if (track.IsHeld && !track.HasUnClaimReward)
                look.OnDisableInteractive(ColorType.Gray);
            else
                look.OnSetInteractive(track.IsHeld ? ColorType.Green : ColorType.Yellow);
        }
    }

    private void ViewRewards(Column column, int stage)
    {
        var place = (int)column.Track.Type;
        _bubble.OnViewReward(column.Cells[stage].transform.ToWorld(new(0, 40, 0)), column.Track.GetRewards(stage),
            place * SeasonTrack.StageCount + stage,
            place == 0 ? ViewRewardLocation.Left : place == 1 ? ViewRewardLocation.Center : ViewRewardLocation.Right);
    }

    private void OnSelectItem(Column column, int stage)
    {
        var track = column.Track;
        if (!track.CanClaim(stage))
            PanelHelper.OnShowNoticeFormat(TextID.Text_message_lock_milestone_season_pass, stage);
        else if (!track.IsHeld)
            PanelHelper.OnShowNoticeFormat(TextID.Text_message_active_seasonPass, TextManager.GetText(track.Name));
        else
            StepAside(() => ShowClaimed(column, track.Claim(stage), PlayOpenAnimation));
    }

    public void ClaimAllFreeReward() => ClickTicket(SeasonTrack.Free);

    public void ClickSilverTicket() => ClickTicket(SeasonTrack.Silver);

    public void ClickGoldenTicket()
    {
        if (!SeasonTrack.Golden.IsHeld)
            ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Season);
        ClickTicket(SeasonTrack.Golden);
    }

    /// <summary>The button over a track claims all of it, or offers its pass.</summary>
    private void ClickTicket(SeasonTrack track)
    {
        var column = _columns[(int)track.Type];
        if (track.HasUnClaimReward)
            ClaimAllRewards(column, PlayOpenAnimation);
        else if (!track.IsHeld)
            ShowBuyTicketPopup(track, () => OnBought(column));
    }

    private void ShowBuyTicketPopup(SeasonTrack track, Callback onBought) => StepAside(
        () => PanelHelper.ShowBuyTicketSeason(track.GetRow(0), track.Product, track == SeasonTrack.Silver, onBought, PlayOpenAnimation));

    private void OnBought(Column column)
    {
        ShowBought(column);
        ScrollTo(0);
        PlayOpenAnimation();
    }

    private void ShowBought(Column column)
    {
        column.Cells.ForEach(static cell => cell.SetBought());
        RefreshButtons();
    }

    protected override void OnStarted() => Messenger.AddListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    protected override void OnRemoved() => Messenger.RemoveListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    private void OnBoughtLate(TypeIAP typeIAP)
    {
        if (_columns.Find(column => column.Track.Product == typeIAP) is { Track.IsHeld: true } bought)
            ShowBought(bought);
    }

    private void ClaimAllRewards(Column column, Callback onClose)
        => StepAside(() => ShowClaimed(column, column.Track.ClaimAll(), onClose));

    /// <summary>The reward popup grants them at once, in the same save as their marks.</summary>
    private void ShowClaimed(Column column, List<ItemData> rewards, Callback onClose)
    {
        PanelHelper.ShowReward(rewards, onClose);
        for (var stage = 0; stage < column.Cells.Count; stage++)
        {
            if (column.Track.IsClaimed(stage))
                column.Cells[stage].SetClaimed();
        }
        RefreshButtons();
    }

    private void ClickButtonInfo() => StepAside(() => PanelHelper.OpenPopup<ISeasonPassInfo>(PlayOpenAnimation));

    /// <summary>The end may come at any time; it waits for the stages that are opening and for the popups in front.</summary>
    protected override void OnFrame()
    {
        if (_isIdle && UserInput.Enabled && SeasonTrack.AwaitsEnd)
            CheckUnlockMilestone();
    }

    private void CheckEndSeason()
    {
        _isIdle = !SeasonTrack.AwaitsEnd;
        if (_isIdle)
            return;
        BlockClosePopup = true;
        var confirm = PanelHelper.ShowPopupConfirm(SeasonConfigsAssetBundle.GetTitle() ?? "",
            TextManager.GetText(TextID.Text_thank_play_event), TextManager.GetText(TextID.Text_Button_Ok),
            OnClosePopupConfirm, OnClosePopupConfirm);
        confirm?.DisableButtonClose(canClose: false);
    }

    private void OnClosePopupConfirm()
    {
        if (_columns.FirstOrDefault(static column => column.Track.HasUnClaimReward) is { } next)
        {
            ClaimAllRewards(next, OnClosePopupConfirm);
            return;
        }
        AnalyticsManager.LogSeasonEnded();
        SeasonTrack.CloseSeason();
        _isAside = false;
        ClosePopup(playAnimation: IsOpen);
    }

    private sealed record Column(SeasonTrack Track, GameObject Button, List<ItemSeasonPass> Cells);
}
