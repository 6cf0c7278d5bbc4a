using Engine;
using Nimbril;
using Pellwright;

/// <content>What the player is told of a level before he plays it.</content>
public static partial class PanelHelper
{
    /// <summary>Opens the popup that fits the level, with nothing but its row of wins filled in.</summary>
    /// <inheritdoc cref="IBaseLevelInfo.SelectLevel"/>
    public static GameObject? ShowLevelInfo(int level, Callback<int>? onPlay, bool viaItem, LevelType levelType, Callback? onClose)
    {
        var type = GetLevelInfoType(levelType, HasWinstreak(level, levelType), Configs.EnableBeginBooster);
        var popup = OpenLevelInfo(type, level, onPlay, viaItem, levelType, onClose);
        var streak = GamePrefs.WinStreak;
        // The row of wins goes on while a won season keeps levels from earning anything.
        var points = Manager.CanCollectEventItem ? Manager.GetWinStreakReward(streak) : 0;
        popup?.GetComponent<ISetWinStreak>()?.SetStreak(streak, Manager.MaxWinStreak, points, Manager.GetWinStreakIcon(streak));
        return popup;
    }

    /// <summary>Between two levels: opens it filled, and hands the level its points. Null for a kind without such levels.</summary>
    public static GameObject? ShowLevelInfo(int level, LevelType levelType, Callback<int>? onPlay, Callback? onClose)
    {
        if (GetLevelData(level, levelType) is not { } levelData)
        {
            onClose?.Invoke();
            return null;
        }
        var popup = ShowFilledLevelInfo(levelData, level, levelType, onPlay, viaItem: false, onClose);
        SetExtraInfo(popup, levelType, level, out var winPoints, out var multiple);
        MainGame.SetWinPoints(winPoints, multiple);
        return popup;
    }

    /// <summary>Opens it with all that the level's data tell; <see cref="SetExtraInfo"/> is left to the caller.</summary>
    public static GameObject? ShowFilledLevelInfo(
        LevelData levelData, int level, LevelType levelType, Callback<int>? onPlay, bool viaItem, Callback? onClose)
    {
        LevelHelper.AddScores(levelData);
        Context.SetLevel(levelData);
        var popup = ShowLevelInfo(level, onPlay, viaItem, levelType, () => LeaveLevelInfo(onClose));
        ShowLevelData(popup, levelData, level, levelType, CanShowLevelRanking(level, levelType));
        return popup;
    }

    /// <param name="level">The level of the saga that comes again.</param>
    public static GameObject? ShowMasterLevelInfo(int level, Callback<int>? onPlay, Callback? onClose)
    {
        Context.SetLevel(LevelType.Master, MasterConfig.MaxLevel, level);
        var popup = ShowLevelInfo(level, onPlay, viaItem: true, LevelType.Master, () => LeaveLevelInfo(onClose));
        if (LevelData.LoadMaster(level) is { } levelData)
            ShowLevelData(popup, levelData, level, LevelType.Master, hasRanking: false);
        popup?.GetComponent<ISetLevelStar>()?.ShowStar(0);
        popup?.GetComponent<ISetPopupTitle>()?.SetTitle(TextID.InfinityLevel);
        return popup;
    }

    internal static LevelInfoType GetLevelInfoType(LevelType levelType, bool hasWinstreak, bool hasBeginBoosters)
        => hasWinstreak ? hasBeginBoosters ? LevelInfoType.BeginBoosterWinstreak : LevelInfoType.NormalWinstreak
            : hasBeginBoosters && levelType != LevelType.ParkingJam ? LevelInfoType.BeginBooster : LevelInfoType.Normal;

    private static GameObject OpenLevelInfo(
        LevelInfoType type, int level, Callback<int>? onPlay, bool viaItem, LevelType levelType, Callback? onClose)
    {
        IBaseLevelInfo? popup = type switch
        {
            LevelInfoType.NormalWinstreak => GetInstance<IPopupLevelInfoEvent>(),
            LevelInfoType.BeginBooster => GetInstance<INewLevelInfo>(),
            LevelInfoType.BeginBoosterWinstreak => GetInstance<IPopupNewLevelInfoEvent>(),
            _ => GetInstance<IPopupLevelInfo>(),
        };
        AddMoveAtStartLevel(popup!.gameObject, levelType, () =>
        {
            Messenger.Broadcast(EventID.StartPlayGame);
            MainGame.VideoAddStartMoves += RemoteConfig.AddMovesStartLevelNumber;
            onPlay?.Invoke(level);
        });
        popup.SelectLevel(level, onPlay, viaItem, IsChallenge(levelType), onClose);
        return popup.gameObject;
    }

    private static void LeaveLevelInfo(Callback? onClose)
    {
        Context.ClearLevel();
        onClose?.Invoke();
    }

    private static bool IsChallenge(LevelType levelType) => levelType is LevelType.Rush or LevelType.Adventure;

    /// <summary>Winning this level would count for a row of wins.</summary>
    public static bool HasWinstreak(int level, LevelType levelType)
        => !IsChallenge(levelType) && GamePrefs.IsLevelMax(level, levelType) && Manager.HasWinstreak;

    /// <summary>
    /// The popup has no room for it beside the video, or beside both boosters and the row of wins. A challenge keeps no scores.
    /// </summary>
    public static bool CanShowLevelRanking(int level, LevelType levelType)
        => !IsChallenge(levelType) && !RemoteConfig.VideoAdd3MovesEnabled
            && !(Configs.EnableBeginBooster && HasWinstreak(level, levelType));

    public static LevelData? GetLevelData(int level, LevelType levelType)
    {
        if (!IsChallenge(levelType))
            return levelType == LevelType.Saga ? LevelData.LoadSaga(level) : null;
        var challenge = levelType.ToChallengeType();
        return LevelData.LoadChallenge(challenge, level, GamePrefs.GetChallengeSublevel(challenge, level));
    }

    /// <summary>Into the level that was chosen, with what the player takes along.</summary>
    public static void LoadMainGame()
    {
        MainGame.UseBeginItem();
        TransitionManager.LoadMainGame();
    }

    public static void ShowPopupWinStreakInfo(Callback? onClose)
        => GetInstanceOr<IPopupWinStreakInfo>(onClose)?.OnShow(
            Manager.WinStreakRewards, Manager.WinStreakIcons, GamePrefs.WinStreak - 1, onClose);
}
