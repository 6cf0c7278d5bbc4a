namespace Nimbril;

/// <summary>Pays for the puzzle that was solved last.</summary>
[MenuStep(110, MenuStepKind.Must)]
internal sealed class BrainOutRewardStep : MenuStep
{
    public override bool IsDue => GamePrefs.HasBrainOutWinRewards();

    public override void Run(Callback done)
    {
        var level = GamePrefs.BrainOutCurrentLevel - 1;
        GamePrefs.SetClaimedBrainOutWinRewards();
        if (Configs.GetBrainOutReward(level) is not { Count: > 0 } items)
        {
            done();
            return;
        }
        AnalyticsManager.LogGetItems(items, GetFromType.BrainOutRewards, level);
        PanelHelper.ShowReward(items, done);
    }
}
