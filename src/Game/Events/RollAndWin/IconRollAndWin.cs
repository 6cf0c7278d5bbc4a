using System;
using Engine;
using Nimbril;

[HomeIcon(HomeSide.Right, 40)]
public sealed class IconRollAndWin : BaseIconEvent
{
    public override Type PopupType => typeof(IPopupRollnWin);

    protected internal override int WonPoints { get => MainMenu.RollAndWinPoints; set => MainMenu.RollAndWinPoints = value; }

    protected override bool IsRunning => RollAndWinAssetBundle.IsRunning;

    protected override bool HasBundles => RollAndWinEvent.HasBundles;

    protected override DateTime? _EndTime => GamePrefs.RollAndWinEndTime;

    protected override string? Title => TextManager.GetText(RollAndWinConfig.TitleId);

    protected override Sprite? _SpriteIcon => RollAndWinAssetBundle.SagaIcon;

    protected override Sprite? CollectIcon => RollAndWinAssetBundle.CollectIcon;

    protected override bool IsSomethingWaiting
        => GamePrefs.RollAndWinDices > 0 || GamePrefs.RollAndWinPoints >= RollAndWinConfig.DiceExchangeRate;

    public override void Refresh()
    {
        base.Refresh();
        IconRollnWinOffer.Refresh();
    }

    internal override bool Join() => GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockRollAndWin && GamePrefs.HasNewRollAndWin;

    protected override void LoadBundles(Callback<bool> callback) => RollAndWinEvent.LoadBundles(callback);

    protected override void OpenEvent() => RollAndWinEvent.Open(null, null);
}

[HomeIcon(HomeSide.Right, 90)]
public sealed class IconRollnWinOffer : IconTimedOffer<IRollnWinOffer>
{
    private static bool IsOnSale => RollAndWinEvent.HasOffer && RollAndWinEvent.HasBundles;

    protected override bool _CanActive => IsOnSale;

    protected override DateTime? _EndTime => GamePrefs.RollAndWinEndTime;

    protected override string? Title => TextManager.GetText(RollAndWinConfig.TitleOfferId);

    protected override Sprite? _SpriteIcon => RollAndWinAssetBundle.IconOffer;

    public static void Refresh() => PanelHelper.SetActiveSagaIcon(typeof(IRollnWinOffer), IsOnSale);
}
