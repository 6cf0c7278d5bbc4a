namespace Nimbril;

/// <summary>The prizes of seven days.</summary>
public sealed record WeekRewardData(DailyRewardData[] dailyRewardDatas);
