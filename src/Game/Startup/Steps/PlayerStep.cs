using Nimbril.SavedGame;
using Pellwright.Server;

namespace Nimbril;

/// <summary>From here on the player's values can be read.</summary>
[LoadingStep(800)]
internal sealed class PlayerStep : LoadingStep
{
    /// <summary>
    /// Seconds for the server's copy; then the game goes on with this device's, and merges later. Until then events are settled by what
    /// this device knows, so it is better to wait for a slow answer.
    /// </summary>
    private const float Patience = 8;

    public override TextID Message => TextID.Message_Finding_Saved_Game;

    public override void Run(Callback done)
    {
        var gameData = GameDataManager.GameData;
        LocalPrefs.Init(gameData);
        GamePrefs.Init(gameData);
        var timer = Manager.Instance.DelayCallReturn(Patience, UserData.CloudController.GiveUp);
        UserData.Init(ServerHelper.UserID, result =>
        {
            Manager.StopDelayCall(ref timer);
            SoundManager.Init();
            GamePrefs.RecoverOlderGame();
            // Days are counted from here, and begin at midnight.
            GamePrefs.InstallTime = (GamePrefs.InstallTime ?? TimeHelper.GlobalFirstOpenDateTime)?.Date;
            if (GamePrefs.IndexPremiumReward < 0)
                GamePrefs.IndexPremiumReward = RemoteConfig.IndexPremiumReward;
            if (Loading.StartLevel is { } level)
                GamePrefs.JumpToLevel(level);
            Loading.StartLevel = null;
            if (result == SyncCloudResult.RequireUpdateVersion)
                SavedGameStep.Result = SyncResult.UnknownVersion;
            done();
        });
    }
}
