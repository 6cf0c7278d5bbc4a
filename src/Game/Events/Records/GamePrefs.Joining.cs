using System;

namespace Nimbril;

/// <content>How the player gets into live events.</content>
public static partial class GamePrefs
{
    /// <summary>Whether there is a later edition than the player's, which does not end too soon to begin with it.</summary>
    private static bool CanJoin(EventRecord record, int id, DateTime? endTime, int joinDays)
        => id > record.Id && TimeHelper.Now < endTime?.AddDays(-joinDays);

    /// <summary>Joins a new edition; true until its screen is opened for the first time.</summary>
    private static bool JoinOrWait(BoardEventRecord record, int id, DateTime? endTime, int joinDays, bool keepsStreak = false)
    {
        if (id > record.Id && endTime is null)
            return false;
        if (CanJoin(record, id, endTime, joinDays))
        {
            record.Construct(id, endTime);
            record.Ready = true;
            if (!keepsStreak)
                ForgetWinstreak();
        }
        return record.Ready && !record.Started;
    }

    /// <summary>An event begins with no streak, unless the tournament goes on.</summary>
    private static void ForgetWinstreak()
    {
        if (!DuringTournament)
            WinStreak = PreviousWinstreak = 0;
    }
}
