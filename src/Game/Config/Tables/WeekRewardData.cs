namespace Nimbril;

/// <summary>The daily rewards of a week, one for each of its seven days.</summary>
public sealed record WeekRewardData(BaseRewardData[] dailyRewardDatas);
