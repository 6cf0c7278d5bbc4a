using System;
using Engine;
using Nimbril;

[HomeIcon(HomeSide.Right, 50)]
public sealed class IconSimulation : BaseIconEvent
{
    public override Type PopupType => typeof(IPopupDecoSimulation);

    protected internal override int WonPoints
    {
        get => Manager.DecoTakesPoints ? MainMenu.WinPoints : 0;
        set => MainMenu.WinPoints = value;
    }

    protected override bool IsRunning => DecoSimulationAssetBundle.IsRunning;

    protected override bool HasBundles => DecoEvent.HasBundles;

    protected override DateTime? _EndTime => GamePrefs.DecoSimulationEndTime;

    protected override string? Title => DecoSimulationConfigsAssetBundle.TextEventTitle;

    protected override Sprite? _SpriteIcon => DecoSimulationAssetBundle.SagaIcon;

    protected override Sprite? CollectIcon => DecoSimulationAssetBundle.CollectIcon;

    protected override bool IsSomethingWaiting => GamePrefs.HasDecoSimulationReward() || CanBuild();

    private static bool CanBuild()
    {
        for (var index = 0; index < DecoSimulationConfigsAssetBundle.DecoObjectCount; index++)
        {
            if (!GamePrefs.GetUpgradeDecoSimulationCost(index, out var cost) && cost <= GamePrefs.DecoSimulationPoints)
                return true;
        }
        return false;
    }

    public override void Refresh()
    {
        base.Refresh();
        IconDecoSimulationOffer.Refresh();
    }

    internal override bool Join() => GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockDecoSimulation && GamePrefs.HasNewDecoSimulation;

    protected override void LoadBundles(Callback<bool> callback) => PanelHome.LoadDecoSimulationAssetBundle(callback);

    protected override void OpenEvent() => PanelHelper.ShowPopupDecoSimulation(null);
}

[HomeIcon(HomeSide.Right, 91)]
public sealed class IconDecoSimulationOffer : IconTimedOffer<IDecoSimulationOffer>
{
    private static bool IsOnSale => DecoEvent.HasOffer && DecoEvent.HasBundles;

    protected override bool _CanActive => IsOnSale;

    protected override DateTime? _EndTime => GamePrefs.DecoSimulationEndTime;

    protected override string? Title => DecoSimulationConfigsAssetBundle.TextTitleOffer;

    protected override Sprite? _SpriteIcon => DecoSimulationAssetBundle.IconOffer;

    public static void Refresh() => PanelHelper.SetActiveSagaIcon(typeof(IDecoSimulationOffer), IsOnSale);
}
