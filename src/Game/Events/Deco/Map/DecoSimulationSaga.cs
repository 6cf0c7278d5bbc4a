using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Pellwright;
using Tuning = Nimbril.DecoSimulationConfigsAssetBundle;

namespace Nimbril;

public interface IDecoSimulationSaga : IPool, IChallenge;

/// <summary>The map of the decoration game: a fair that the player builds up with his points.</summary>
public sealed partial class DecoSimulationSaga : GetComponentHelper, IDecoSimulationSaga, IExhibit
{
    private Decoration[] _elements = [];
    private Decoration? _selected;
    private PopupDecoSimulation _popup = null!;
    private bool _offershowed;

    public Type PoolType => typeof(IDecoSimulationSaga);

    private IUpgradeDecoSimulation Bars => _popup.GetComponent<IUpgradeDecoSimulation>()!;

    private ISetUpgradeData UpgradeData => _popup.GetComponent<ISetUpgradeData>()!;

    private ISetGiftBoxPositions StageBar => _popup.GetComponent<ISetGiftBoxPositions>()!;

    private ISetGiftBoxRewards GiftBoxes => _popup.GetComponent<ISetGiftBoxRewards>()!;

    public static List<ItemData>? GetItemDatas(int index) => Tuning.GetRewardData(index)?.listItem;

    /// <summary>The same map serves one edition after the other, so all that it shows is read anew.</summary>
    public void OnShowSaga()
    {
        if (_elements.Length == 0)
            Build();
        gameObject.SetActive(true);
        MainMenu.ShowPopupDuringEvent = false;
        (_selected, _isTutorialFirstBuild, _isAtLevelInfo) = (null, false, false);
        _effectCompleted.SetActive(false);

        var isCleared = GamePrefs.DecoSimulationPlayedTutorial;
        foreach (var element in _elements)
            element.Reset(isVisible: isCleared || element.Index == 0, showsPrice: isCleared);
        if (!isCleared)
            CoverGround();
        if (PanelHelper.GetInstance<IPopupDecoSimulation>(autoSpawn: false) is PopupDecoSimulation popup)
            SetUpFrame(popup);
    }

    public void OnShowCompleted()
    {
        // In the gallery there is nothing to play: no fair runs, or the frame is a copy that the pool does not know.
        if (!GamePrefs.DuringDecoSimulation || !_popup.Exists())
            return;
        if (GamePrefs.DecoSimulationStarted)
        {
            // A stage waits when the game was closed during a build.
            DecoEvent.ClaimStages(ShowClaimed, CheckPlayTutorialClearGround);
            return;
        }
        DecoEvent.Invite(CheckPlayTutorialClearGround, () => _popup.ClosePopup());
    }

    public void OnHideSaga() => gameObject.SetActive(false);

    /// <summary>The home screen ends the event. Until the player goes there he may spend what he has.</summary>
    public void OnEndCountdow() { }

    public void Exhibit()
    {
        GamePrefs.InitForExhibit();
        PanelHome.LoadDecoSimulationAssetBundle(_ => OnShowSaga());
    }

    protected override void OnDisabled() => ProcessIAPSystem.OnBought -= BoughtOffer;

    private void SetUpFrame(PopupDecoSimulation popup)
    {
        _popup = popup;
        Bars.OnSetSelect(OnUpgrade, OnCloseSelectUI).OnSetHide(showMain: true);
        popup.GetComponent<IViewRewardHandler>()!.OnSetGetRewardsCallback(GetItemDatas);
        var stages = Tuning.RewardPoints!;
        if (StageBar.GitfBoxes.Count == 0)
            StageBar.SetPositions(stages, DecoSimulationAssetBundle.GiftBoxes!);
        GiftBoxes.SetGiftDatas([.. stages.Select(static (points, stage) =>
        {
            var isClaimed = GamePrefs.ClaimedDecoSimulationStageRewards(stage);
            return new GiftBoxData(stage, points, isClaimed, isClaimed);
        })]);
        if (GamePrefs.WonDecoSimulation)
            GiftBoxes.SetClamedAll();
        StageBar.SetProgress(GamePrefs.DecoSimulationRewardPoints, Tuning.MaxRewardPoints);
    }

    private static void Rest() => Log.Info("Fair ready");

    private void OnSelectElement(Decoration element)
    {
        if (element.IsFinished || _isAtLevelInfo || !_popup.Exists() || !GamePrefs.DecoSimulationPlayedTutorial)
            return;
        Select(element);
        Bars.OnShow(Rest, hideMain: true);
    }

    private void Select(Decoration element)
    {
        if (_selected != element)
            ResetSelected();
        _selected = element;
        element.PlaySelectAnimation();
        GamePrefs.GetUpgradeDecoSimulationCost(element.Index, out var level, out var maxLevel, out var cost);
        UpgradeData.OnSetCost(level, maxLevel, cost);
        UpgradeData.OnSetName(Tuning.Instance!.GetText(Tuning.GetName(element.Index)!));
    }

    private void ResetSelected()
    {
        _selected?.Unselect();
        _selected?.ShowPrice(true);
        _selected = null;
    }

    private void OnCloseSelectUI()
    {
        ResetSelected();
        if (_isTutorialFirstBuild)
            FinishTutorialFirstBuild();
        else
            Rest();
    }

    private void ShowClaimed(int stage)
    {
        if (GamePrefs.WonDecoSimulation)
            GiftBoxes.SetClamedAll();
        else
            GiftBoxes.SetGiftClaimed(stage);
    }

    /// <summary>Once a visit of the home screen, while there is something left to buy.</summary>
    private void ShowOffer(Callback then)
    {
        if (_offershowed || !DecoEvent.HasOffer)
        {
            then();
            return;
        }
        _offershowed = true;
        ProcessIAPSystem.OnBought = BoughtOffer;
        Invitation.Offer<IDecoSimulationOffer>(GamePrefs.DecoSimulationSaveData.Id, ShopLocationType.MainMenu, () =>
        {
            ProcessIAPSystem.OnBought = null;
            then();
        });
    }

    /// <summary>What was bought needs the counters to fly to.</summary>
    public void BoughtOffer()
    {
        Bars.OnSetHide(showMain: true);
        _popup.ShowFrame(null);
    }
}
