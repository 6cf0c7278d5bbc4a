namespace Nimbril;

/// <summary>The calendar opens by itself once a day; after that its icon waits.</summary>
[MenuStep(550, MenuStepKind.Budgeted)]
internal sealed class DailyRewardStep : MenuStep
{
    public override bool IsDue => GamePrefs.DailyRewardUnlocked && DailyCalendar.IsNewDay && AdsManager.IsRewardedAdReady();

    public override void Run(Callback done) => PanelHelper.OpenPopup<IDailyReward>(done);
}
