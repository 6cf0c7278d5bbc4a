using System;
using Engine;
using Nimbril;
using Pellwright.Server;

[HomeIcon(HomeSide.Right, 20)]
public sealed class IconTournament : BaseIconEvent
{
    private bool _hasShownOffer;

    public override Type PopupType => typeof(ITournamentRanking);

    protected internal override int WonPoints { get => MainMenu.TournamentPoints; set => MainMenu.TournamentPoints = value; }

    protected override bool IsRunning => GamePrefs.DuringTournament && !TournamentEvent.IsOver;

    protected override bool HasBundles => TournamentEvent.HasBundles;

    protected override DateTime? _EndTime => ServerHelper.TournamentEndTime;

    protected override string? Title => Manager.TournamentName;

    protected override Sprite? _SpriteIcon => EasterRaceAssetBundle.SagaIcon;

    protected override Sprite? CollectIcon => EasterRaceAssetBundle.CollectIcon;

    public override void OnClickButton()
    {
        if (!TournamentEvent.HasJoinPoints)
            PanelHelper.OnShowNoticeFormat(TextID.tournament_points_require, ServerHelper.TournamentJoinPoints);
        else if (!InternetChecker.HasConnection)
        {
            InternetChecker.ForceCheck();
            PanelHelper.ShowNoticeMessage(TextID.Message_No_Internet);
        }
        else
            base.OnClickButton();
    }

    protected override void LoadBundles(Callback<bool> callback) => PanelHome.LoadTournamentAssetBundle(callback);

    /// <summary>If joining has failed so far, it is tried once more.</summary>
    protected override void OpenEvent()
    {
        if (GamePrefs.TournamentState == TournamentState.Introduced)
            TournamentEvent.Join(_ => ShowRanking());
        else
            ShowRanking();
    }

    private void ShowRanking() => PanelHelper.ShowTournamentRanking(OnRankingClosed, null);

    private void OnRankingClosed()
    {
        if (TournamentEvent.IsOver)
        {
            TournamentEvent.CheckEnd(static () => { });
        }
        else if (RemoteConfig.EnableTestRaceIAP || (!_hasShownOffer && GamePrefs.CanShowTournamentOffer))
        {
            _hasShownOffer = true;
            Invitation.Offer<ITournamentOffer>(TournamentEvent.Edition, ShopLocationType.MainMenu, null);
        }
    }
}
