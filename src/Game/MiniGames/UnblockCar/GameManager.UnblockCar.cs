using Nimbril.MiniGames.UnblockCar;

namespace Nimbril;

/// <content>The ways into the sliding puzzle and out of it.</content>
public static partial class GameManager
{
    public static void PlayUnblockCar(int level)
    {
        UnblockCarController.Level = level;
        TransitionManager.LoadUnblockCar();
    }

    public static void OnWinUnblockCar() => OnWinMiniGame(UnblockCarController.Level);

    /// <summary>Back to the map; a player who has none yet plays on.</summary>
    public static void OnClaimedUnblockCarRewards()
    {
        if (Loading.HasMap)
        {
            TransitionManager.LoadMainMenu();
            return;
        }
        GamePrefs.GetCurrentMiniGame(out var game, out var level);
        PlayMiniGame(game, level);
    }
}
