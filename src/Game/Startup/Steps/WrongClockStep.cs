using System;

namespace Nimbril;

/// <summary>
/// The clock was far ahead and is right again. What was done meanwhile counts as done now: else its next time would come only when the
/// clock gets there once more. A change of time zone moves nothing.
/// </summary>
[LoadingStep(805)]
internal sealed class WrongClockStep : LoadingStep
{
    private static readonly TimeSpan _otherTimeZone = TimeSpan.FromDays(1);

    public override void Run(Callback done)
    {
        GamePrefs.LastDayGetDailyRewards = Math.Min(GamePrefs.LastDayGetDailyRewards, TimeHelper.DaysFromFirstOpen + 2);
        GamePrefs.LastDayReceiveMembershipRewards = Limit(GamePrefs.LastDayReceiveMembershipRewards);
        GamePrefs.MiniGameEndTime = Limit(GamePrefs.MiniGameEndTime, Configs.TimePlayMiniGame + Configs.TimeRestPlayMiniGame);
        GamePrefs.RushEndTime = Limit(GamePrefs.RushEndTime, RushConfig.TotalSeconds);
        GamePrefs.SetChallengeEndTime(ChallengeType.Adventure,
            Limit(GamePrefs.GetChallengeEndTime(ChallengeType.Adventure), AdventureConfig.TotalSeconds));
        foreach (var video in UserData.Videos)
            video.NextTime = Limit(video.NextTime);
        done();
    }

    /// <param name="longestWait">In seconds.</param>
    private static DateTime? Limit(DateTime? time, int longestWait = 0)
    {
        var latest = TimeHelper.CurrentDateTime.AddSeconds(longestWait);
        return time > latest + _otherTimeZone ? latest : time;
    }
}
