/*
 * Moves the oldest rush record and its separate win count into a ChallengeSaveData stored under
 * Keys.Rush, then removes both old keys, so a second call finds nothing and returns false.
 */
using Nimbril.SavedGame;

namespace Nimbril;

public sealed partial class ChallengeSaveData
{
    /// <summary>Turns the very first record of the rush into one of this kind; tells whether there was one.</summary>
    public static bool ConvertRewardRushSaveData(IDataController dataController)
    {
        // Only local data is converted; a missing or empty text counts as no record.
        if (!dataController.IsLocal || dataController.GetString(Keys.RewardRush) is not { Length: > 0 } text)
            return false;
        var old = BodyText.ReadPairs(text);
        var oldFlags = old.GetInt("f");
        var rush = new ChallengeSaveData
        {
            Sublevels = GetSublevels(old.GetString("b")),
            EndTime = old.GetDateTime("c"),
            CurrentLevel = old.GetInt("d", 1),
            NextLevel = old.GetInt("e", 1),
            Started = FlagHelper.IsOn(oldFlags, 7),
            WinCount = dataController.GetInt(Keys.RewardRushWinCount),
        };
        // Stages count from 1 but their old flags from 0, so stage 3 is flag 2.
        for (var stage = 1; stage <= 3; stage++)
            rush.SetClaimedReward(stage, FlagHelper.IsOn(oldFlags, stage - 1));
        dataController.RemoveKey(Keys.RewardRush);
        dataController.RemoveKey(Keys.RewardRushWinCount);
        dataController.SetString(Keys.Rush, rush.Serialize());
        return true;
    }
}
