namespace Nimbril;

/// <summary>It begins on the second day, whatever the level.</summary>
internal sealed class DailyRewardFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.DailyReward, 6, TextID.Title_DailyRewards, TextID.Daily_Rewards_Desc);

    public override bool IsOn => TimeHelper.DaysFromFirstOpen >= 1;

    public override string Icon => "calendar";
}
