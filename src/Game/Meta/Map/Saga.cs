using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The map of the home screen: zones of 15 levels, one above the other. However many there are, it has three pieces that it
/// moves and fills anew, and buttons, clouds and the gate only where they can be seen.
/// </summary>
public sealed partial class Saga : SagaBehaviour, ISaga, IMainSaga, IExhibit
{
    private LevelType _levelType = LevelType.Saga;

    public Type PoolType => typeof(IMainSaga);

    public ISagaCamera? SagaCamera => PanelHelper.SagaCamera;

    protected override bool CanPlay => GamePrefs.HasLife;

    protected override LevelType LevelType => _levelType;

    private static int MaxLevel => GamePrefs.MaxLevel;

    /// <summary>The player has won the last level.</summary>
    private static bool IsOutOfLevel => MaxLevel > Configs.MAX_LEVEL;

    /// <summary>The master level is what he plays now.</summary>
    internal static bool IsInfinityActive => IsOutOfLevel && RemoteConfig.ActiveInfinityLevel;

    internal static int MaxZoneIndexUnlocked => Configs.GetZoneIndex(Math.Min(MaxLevel, Configs.MAX_LEVEL));

    /// <summary>The newest level lies in a zone that the player hasn't seen open yet.</summary>
    private static bool HasUnlockZone => GamePrefs.NewZone && (MaxLevel % Configs.AMOUNTLEVEL_PERMAP == 1 || MaxLevel == 2);

    /// <summary>The avatar has yet to jump to the newest level.</summary>
    private static bool IsJumpDue => MainMenu.NewLevel || HasUnlockZone;

    public int GetStartLevel(int level) => level - (level - 1) % Configs.AMOUNTLEVEL_PERMAP;

    public int GetLastLevel(int level) => GetStartLevel(level) + Configs.AMOUNTLEVEL_PERMAP - 1;

    public void SelectNewestLevel()
    {
        if (IsInfinityActive)
            OnShowMasterLevel(LevelMasterSaga.MasterLevel, null);
        else
            SelectLevel(Math.Min(MaxLevel, Configs.MAX_LEVEL));
    }

    public override void OnSelectLevel(int level, Callback? onClose)
    {
        _levelType = LevelType.Saga;
        ShowLevelInfo(level, viaItem: true, onClose);
    }

    private void SelectLevel(int level)
    {
        if (!GameManager.HandleSelectLevel(level))
            OnSelectLevel(level, null);
    }

    private void OnShowMasterLevel(int level, Callback? onClose)
    {
        (_levelType, LevelSelected) = (LevelType.Master, GamePrefs.MasterCurrentLevel);
        var popup = PanelHelper.ShowMasterLevelInfo(LevelSelected, OnPlay, () =>
        {
            _levelType = LevelType.Saga;
            onClose?.Invoke();
        });
        SetExtraInfo(popup, level);
    }

    /// <summary>Master levels all carry one number; their rules know which level comes again.</summary>
    protected override void SetPlayLevel(int level)
        => GamePrefs.CurrentLevel = _levelType == LevelType.Master ? MasterConfig.MaxLevel : level;

    protected override void ShowPopupRefill()
    {
        PathTypeIDWrap.MenuRefillLive2();
        PanelHelper.ShowRefillLive<IBuyLiveMainMenu>(SceneID.MainMenu, OnRefillSucces, OnCloseRefill);
    }

    protected override void OnCloseRefill()
    {
        if (_levelType == LevelType.Master)
            OnShowMasterLevel(LevelMasterSaga.MasterLevel, null);
        else
            base.OnCloseRefill();
    }

    public void Exhibit()
    {
        OnSetBound();
        BroadcastShowSaga();
    }
}

[PoolTemplate(typeof(IMainSaga), Path)]
internal sealed class SagaTemplate : Template
{
    public const string Path = "Map/Saga";

    public override void Build(GameObject root) => root
        .With<SortingGroup>(static group => group.SortingOrder = Saga.SortingOrder)
        .With<GameObjectCacher>(static cacher => cacher.Pools =
        [
            Resources.Load<GameObject>(LevelSagaTemplate.Path)!,
            Resources.Load<GameObject>(SagaCloudElementTemplate.Path)!,
            Resources.Load<GameObject>(ZoneGateTemplate.Path)!,
        ])
        .With<Saga>().With<RollSaga>();
}
