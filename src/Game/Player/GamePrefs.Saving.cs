namespace Nimbril;

/// <content>
/// Saves the player's values and the older saved game as of one moment, though they lie in two files: the first carries a
/// copy of the second until that is written too.
/// </content>
public static partial class GamePrefs
{
    public static void SaveBothGames()
    {
        BeginSaveBothGames();
        EndSaveBothGames();
    }

    /// <summary>Finishes such a save if the last run was killed between the two files.</summary>
    public static void RecoverOlderGame()
    {
        if (UserData.UnsavedOlderGame.Length == 0)
            return;
        GameData.Deserialize(UserData.UnsavedOlderGame);
        GameData.Dirty = true;
        EndSaveBothGames();
    }

    internal static void BeginSaveBothGames()
    {
        UserData.UnsavedOlderGame = GameData.Serialize();
        UserData.SaveLocal();
    }

    /// <summary>The copy goes at once, or a later start would take the older game back to it.</summary>
    private static void EndSaveBothGames()
    {
        SavedGame.GameDataManager.SaveLocal();
        UserData.UnsavedOlderGame = "";
        UserData.SaveLocal();
    }
}
