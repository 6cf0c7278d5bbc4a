namespace Nimbril;

/// <summary>Settles a season that is over, before the next can begin. What is not fetched within some days is forfeited.</summary>
[MenuStep(300, MenuStepKind.Must)]
internal sealed class SeasonEndStep : MenuStep
{
    public override bool IsDue => SeasonTrack.AwaitsEnd;

    public override void Run(Callback done)
    {
        if (GamePrefs.SeasonOverTimeGetRewards)
        {
            SeasonTrack.CloseSeason();
            done();
            return;
        }
        SeasonAssetBundle.LoadWithConfigs(haveCome =>
        {
            if (haveCome)
                PanelHelper.OpenPopup<ISeasonPass>(done);
            else
                done();
        });
    }
}

[MenuStep(500, MenuStepKind.EventStart)]
internal sealed class SeasonStartStep : MenuStep
{
    public override bool IsDue => SeasonTrack.HasInvitation;

    public override void Run(Callback done) => SeasonAssetBundle.LoadWithConfigs(haveCome =>
    {
        if (!haveCome)
        {
            done();
            return;
        }
        SeasonTrack.OpenPass(() =>
        {
            PanelHome.SetForceShowLevelInfo();
            done();
        }, done);
    });
}

/// <summary>Shows the pass when the points have reached a new stage, and then the newest level, which brings more of them.</summary>
[MenuStep(560, MenuStepKind.Budgeted)]
internal sealed class SeasonStageStep : MenuStep
{
    public override bool IsDue => SeasonAssetBundle.HasBoth && !SeasonTrack.HasInvitation
        && SeasonConfigsAssetBundle.HasUnlockMilestoneSeasonPass(GamePrefs.SeasonCurrentMilestone, GamePrefs.SeasonPoints);

    public override void Run(Callback done) => PanelHelper.OpenPopup<ISeasonPass>(() =>
    {
        PanelHome.SetForceShowLevelInfo();
        done();
    });
}

[HomeOffer(70, InTurn = true)]
internal sealed class GoldenPassOffer : HomeOffer
{
    /// <summary>Too few to earn much with a pass. The season's own screen still sells it, and says how long it lasts.</summary>
    private const int LastDays = 7;

    public override bool IsDue => GamePrefs.DuringSeason && !TimeHelper.IsNowOver(GamePrefs.SeasonEndTime?.AddDays(-LastDays))
        && !GamePrefs.BoughtSeasonGold && SeasonAssetBundle.HasBoth;

    public override void Run(Callback done)
        => PanelHelper.ShowBuyTicketSeason(SeasonConfigsAssetBundle.GetGoldenPassReward()!, SeasonConfigsAssetBundle.GoldenPass,
            silver: false, onBought: () => PanelHelper.OpenPopup<ISeasonPass>(done), onClose: done);
}
