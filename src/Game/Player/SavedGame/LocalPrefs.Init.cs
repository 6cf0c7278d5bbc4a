using Nimbril.SavedGame;

namespace Nimbril;

public static partial class LocalPrefs
{
    /// <summary>Once at the start, when the older saved game is there.</summary>
    public static void Init(GameData? gameData)
    {
        if (gameData is null)
            return;
        // The older game no longer follows the saga: by its level alone everybody would be new at every start.
        if (gameData.MaxLevel > 1)
            PassedLevel1 = true;
        else if (!PassedLevel1)
            NewUser = true;
    }
}
