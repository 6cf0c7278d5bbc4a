namespace Nimbril;

/// <summary>Gifts for levels that were reached: those of the paid edition, then that of each thousandth level.</summary>
[MenuStep(410, MenuStepKind.Must)]
internal sealed class MilestoneStep : MenuStep
{
    public override void Run(Callback done)
    {
        if (GamePrefs.HasPremiumRewards)
            PanelHelper.ShowPremiumReward(() => ShowLevelGift(done));
        else
            ShowLevelGift(done);
    }

    private static void ShowLevelGift(Callback done)
    {
        if (!PopupWelcomeLevelReward.IsDue)
        {
            done();
            return;
        }
        PanelHelper.ShowWelcomeLevelReward(done);
    }
}
