using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The map of the parking jam. Its levels cost tickets, which the levels of the main game earn.</summary>
public sealed class ParkingJam : ChallengeBehaviour, IParkingJam
{
    public override Type PoolType => typeof(IParkingJam);

    protected override EventScenery Scenery => ParkingJamAssetBundle.SagaBackgrounds;

    protected override IChallengeZoneBehaviour ZoneBehaviour { get; } = new MiniEventZone();

    protected override int _LevelMax => ParkingJamConfig.TotalLevel;

    protected override bool CanPlay => GamePrefs.HasParkingJamTicket;

    protected override LevelType LevelType => LevelType.ParkingJam;

    protected override int _CurrentLevel { get => GamePrefs.ParkingJamCurrentLevel; set => GamePrefs.ParkingJamCurrentLevel = value; }

    protected override int _NextLevel { get => GamePrefs.ParkingJamNextLevel; set => GamePrefs.ParkingJamNextLevel = value; }

    protected override bool _NewLevel { get => MainMenu.ParkingJamNewLevel; set => MainMenu.ParkingJamNewLevel = value; }

    protected override bool _IsWon => GamePrefs.IsWonParkingJam;

    protected override bool _IsEnded => _IsWon || GamePrefs.ParkingJamEnded;

    protected override bool _IsWinStage => _CurrentLevel % ZoneBehaviour.LevelPerZone == 0;

    protected override bool _HasLevelReward => false;

    protected override bool IsClaimed(int indexZone) => GamePrefs.ClaimedParkingJamStageRewards(indexZone);

    protected override bool HasRewardInZone(int indexZone) => ParkingJamEvent.HasReward(indexZone);

    protected override void ClaimPreviousReward(int indexZone, Callback? callback)
        => PanelHelper.ShowReward2(IsClaimed(indexZone) ? [] : ParkingJamEvent.Book(indexZone), callback);

    protected override void ShowRush()
    {
        if (!GamePrefs.ParkingJamStarted)
            Begin();
        else if (!CheckEndRewards())
            base.ShowRush();
    }

    /// <summary>The gift is booked with the start.</summary>
    private void Begin()
    {
        var gift = ParkingJamEvent.StartGift;
        GamePrefs.ParkingJamStarted = true;
        AnalyticsManager.LogStartParkingJam();
        PanelReward.ClaimRewards(gift);
        AnalyticsManager.LogGetItems(gift, GetFromType.ParkingJamStartRewards);
        PanelHelper.ShowReward2(gift, () => ShowLevelInfo(1, viaItem: false, base.ShowRush));
    }

    public override void OnEndCountdow() => CheckEndRewards();

    private static bool CheckEndRewards()
    {
        if (!ParkingJamEvent.IsEndDue)
            return false;
        PanelHelper.ShowReward2(ParkingJamEvent.End(), static () => PanelHelper.GetInstance<IPopupMinEvent>()?.OnShowChestReward());
        return true;
    }

    protected override GameObject? ShowLevelInfo(int level, bool viaItem, Callback? onClose)
    {
        if (level > _LevelMax)
        {
            onClose?.Invoke();
            return null;
        }
        LevelSelected = level;
        var popup = PanelHelper.ShowLevelInfo(level, OnPlay, viaItem, LevelType, () =>
        {
            Context.ClearLevel();
            onClose?.Invoke();
        });
        PanelHelper.SetCostIcon(popup, ItemType.ParkingJamTicket, ParkingJamConfig.TicketPerPlay);
        PanelHelper.SetPopupLevelSize(popup, isHard: false, hasStar: false, hasRanking: false);
        PanelHelper.SetLevelTarget(popup, TextManager.GetText(TextID.Parking_Jam_Target_Description), UIFactory.GetMiniGameTarget());
        PanelHelper.SetTargetCharacter(popup, TargetType.CollectBox);
        return popup;
    }

    /// <summary>The card may have stood open until the event was over. Then no tickets are sold either.</summary>
    protected override void OnPlay(int level)
    {
        if (!CheckEndRewards())
            base.OnPlay(level);
    }

    protected override void OnCloseRefill()
    {
        if (!CheckEndRewards())
            base.OnCloseRefill();
    }

    protected override void LoadMainGame(int level)
    {
        (MainGame.LevelType, ParkingJamController.Level, ParkingJamController.TestParkingJam) = (LevelType, level, false);
        GamePrefs.ParkingJamTickets -= ParkingJamConfig.TicketPerPlay;
        _CurrentLevel = level;
        TransitionManager.LoadParkingJam();
    }

    protected override void ShowPopupRefill()
    {
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._menuBuyParkingJamTicketPath;
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.ParkingJamTicket, tickets =>
        {
            AnalyticsManager.LogBuyParkingJamTicket(LevelSelected, BuyTicketFromType.PlayLevel);
            AnalyticsManager.LogBuyItemMenu(tickets);
            OnRefillSucces();
        }, OnCloseRefill, static () => ShopLogEvent.SetData(ShopLocationType.RollAndWin, ShopFromType.ParkingJamTicket));
    }
}

[PoolTemplate(typeof(IParkingJam), "Map/ParkingJam")]
internal sealed class ParkingJamTemplate : Template
{
    public override void Build(GameObject root) => ChallengeBehaviour.Build<ParkingJam>(root);
}
