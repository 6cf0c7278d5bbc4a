using Nimbril.SavedGame;
using Pellwright.Server;

namespace Nimbril;

/// <summary>From here on the player's values can be read.</summary>
[LoadingStep(800)]
internal sealed class PlayerStep : LoadingStep
{
    public override void Run(Callback done)
    {
        var gameData = GameDataManager.GameData;
        LocalPrefs.Init(gameData);
        GamePrefs.Init(gameData);
        UserData.Init(ServerHelper.UserID, result =>
        {
            GamePrefs.RecoverOlderGame();
            GamePrefs.InstallTime ??= TimeHelper.GlobalFirstOpenDateTime;
            if (GamePrefs.IndexPremiumReward < 0)
                GamePrefs.IndexPremiumReward = RemoteConfig.IndexPremiumReward;
            if (Loading.StartLevel is { } level)
                GamePrefs.JumpToLevel(level);
            Loading.StartLevel = null;
            if (result == SyncCloudResult.RequireUpdateVersion)
                UpdateStep.ShowUpdate(TextID.Message_Saved_Game_Needs_Update, done);
            else
                done();
        });
    }
}
