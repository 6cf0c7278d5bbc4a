using Engine;
using Nimbril;
using Pellwright;

/// <content>What the player is told of a level before he plays it.</content>
public static partial class PanelHelper
{
    private static readonly PerGame<LevelInfoType> _debugLevelInfoType = new();
    private static readonly PerGame<int> _winBrainOutPoints = new();
    private static readonly PerGame<int> _multipleBrainOutWinPoints = new(static () => 1);

    /// <summary>Shows this one for every level, to be looked at.</summary>
    public static LevelInfoType DebugLevelInfoType
    {
        get => _debugLevelInfoType.Value;
        set => _debugLevelInfoType.Value = value;
    }

    /// <summary>Opens the popup that fits the level, with nothing but its row of wins filled in.</summary>
    /// <inheritdoc cref="IBaseLevelInfo.SelectLevel"/>
    public static GameObject? ShowLevelInfo(int level, Callback<int>? onPlay, bool viaItem, LevelType levelType, Callback? onClose)
    {
        var type = GetLevelInfoType(levelType, HasWinstreak(level, levelType), Configs.EnableBeginBooster);
        var popup = OpenLevelInfo(type, level, onPlay, viaItem, levelType, onClose);
        var streak = GamePrefs.WinStreak;
        popup?.GetComponent<ISetWinStreak>()
            ?.SetStreak(streak, Manager.MaxWinStreak, Manager.GetWinStreakReward(streak), Manager.GetWinStreakIcon(streak));
        return popup;
    }

    /// <summary>Between two levels: opens it filled, and hands the level its points. None for a kind without such levels.</summary>
    public static GameObject? ShowLevelInfo(int level, LevelType levelType, Callback<int>? onPlay, Callback? onClose)
    {
        if (GetLevelData(level, levelType) is not { } levelData)
        {
            onClose?.Invoke();
            return null;
        }
        var popup = ShowLevelInfo(levelData, level, levelType, onPlay, viaItem: false, onClose);
        SetExtraInfo(popup, levelType, level, out var winPoints, out var multiple);
        MainGame.SetWinPoints(winPoints, multiple);
        return popup;
    }

    /// <summary>Opens it with all that the level's data tell; <see cref="SetExtraInfo"/> is left to the caller.</summary>
    public static GameObject? ShowLevelInfo(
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
        var popup = ShowLevelInfo(level, onPlay, viaItem: true, LevelType.Master, () => LeaveLevelInfo(onClose));
        if (LevelData.LoadMaster(level) is { } levelData)
            ShowLevelData(popup, levelData, level, LevelType.Master, hasRanking: false);
        popup?.GetComponent<ISetLevelStar>()?.ShowStar(0);
        popup?.GetComponent<ISetPopupTitle>()?.SetTitle(TextID.InfinityLevel);
        return popup;
    }

    /// <summary>Opens the popup that <see cref="DebugLevelInfoType"/> names; that with the row of wins only while there is one.</summary>
    public static GameObject? GetLevelInfoDebug(int level, Callback<int>? onPlay, bool viaItem, LevelType levelType, Callback? onClose)
    {
        var wanted = DebugLevelInfoType;
        var hasWinstreak = wanted is LevelInfoType.NormalWinstreak or LevelInfoType.BeginBoosterWinstreak && HasWinstreak(level, levelType);
        var type = GetLevelInfoType(LevelType.Saga, hasWinstreak,
            wanted is LevelInfoType.BeginBooster or LevelInfoType.BeginBoosterWinstreak);
        return OpenLevelInfo(type, level, onPlay, viaItem, levelType, onClose);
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
            MainGame.VideoAddStartMoves = RemoteConfig.AddMovesStartLevelNumber;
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

    internal static void ShowLevelData(GameObject? popup, LevelData levelData, int level, LevelType levelType, bool hasRanking)
    {
        if (levelType.HasStar())
            popup?.GetComponent<ISetLevelStar>()?.ShowStar(GamePrefs.GetStar(level));
        SetPopupLevelSize(popup, levelData.HardLevel, levelType.HasStar(), hasRanking);
        SetLevelTarget(popup, Configs.GetTargetDescription(levelData.TargetType), UIFactory.Instance!.GetTarget(levelData.TargetType));
        SetTargetCharacter(popup, levelData.TargetType);
        if (hasRanking)
            SetLevelRanking(popup, level);
        if (levelType == LevelType.Adventure)
            SetCostIcon(popup, ItemType.Ticket, AdventureConfig.TicketPerPlay);
        else
            HideCostIcon(popup);
    }

    // Each of these fills one part of a popup, and does nothing for a popup without it.

    public static void SetPopupLevelSize(GameObject? popupObject, bool isHard, bool hasStar, bool hasRanking)
        => popupObject?.GetComponent<SetLevelInfoSize>()?.SetSkin(isHard, hasStar, hasRanking);

    public static void SetLevelTarget(GameObject? popupObject, string targetDes, Sprite? icon)
        => popupObject?.GetComponent<ILevelTarget>()?.OnSetTarget(targetDes, icon);

    public static void SetTargetCharacter(GameObject? popupObject, TargetType targetType)
        => popupObject?.GetComponent<ISetTargetCharacter>()?.SetCharacter(targetType);

    public static void SetLevelRanking(GameObject? popupObject, int level)
        => popupObject?.GetComponent<ISetLevelRanking>()?.OnShowRanking(level);

    public static void SetCostIcon(GameObject? popupObject, ItemType itemType, int cost)
        => popupObject?.GetComponent<ISetCostIcon>()?.OnSetIcon(UIFactory.GetSpriteItemRewards(itemType), cost, "{0}");

    public static void HideCostIcon(GameObject? popupObject) => popupObject?.GetComponent<ISetCostIcon>()?.OnSetIcon(null, 0, "");

    /// <summary>Shows the feature that the level opens, else the points that a win brings. It is worth those either way.</summary>
    public static void SetExtraInfo(GameObject? popupObject, LevelType levelType, int level, out int winPoints, out int multipleWinPoints)
    {
        var info = popupObject?.GetComponent<ISetExtralLevelInfo>();
        if (info is null || !Manager.GetWinPoints(levelType, level, out winPoints, out multipleWinPoints))
            (winPoints, multipleWinPoints) = (0, 1);
        if (info is not null && !(levelType == LevelType.Saga && info.SetUnlockItem(level)))
            info.SetReward(winPoints, multipleWinPoints);
    }

    /// <summary>The points that the popup shows are what the puzzle is worth when it is played.</summary>
    public static void ShowBrainOut(Callback<int>? onPlay, Callback? onClose)
    {
        if (Configs.EnableBeginBooster)
            ShowNewBrainOut(Play, onClose);
        else
            ShowOldBrainOut(Play, onClose);

        void Play(int level)
        {
            MainGame.SetWinPoints(_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value);
            (_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value) = (0, 1);
            onPlay?.Invoke(level);
        }
    }

    public static void ShowNewBrainOut(Callback<int>? onPlay, Callback? onClose) => OpenBrainOut<IPopupBrainOutNew>(onPlay, onClose);

    public static void ShowOldBrainOut(Callback<int>? onPlay, Callback? onClose) => OpenBrainOut<IPopupBrainOut>(onPlay, onClose);

    public static void ShowBrainOutReward(Callback? onClose) => GetInstanceOr<IPopupBrainOutReward>(onClose)?.OnShow(onClose);

    private static void OpenBrainOut<T>(Callback<int>? onPlay, Callback? onClose) where T : class, IPopupBrainOut
    {
        var popup = GetInstanceOr<T>(onClose);
        popup?.OnShow(onPlay, onClose);
        SetExtraBrainOutReward(popup?.gameObject, GamePrefs.BrainOutCurrentLevel);
    }

    public static void SetExtraBrainOutReward(GameObject? popupObject, int level)
    {
        if (popupObject?.GetComponent<ISetExtralLevelInfo>() is not { } info)
            return;
        var hasPoints = Manager.GetWinPoints(LevelType.BrainOut, level, out var points, out var multiple);
        (_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value) = hasPoints ? (points, multiple) : (0, 1);
        info.SetReward(_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value);
    }
}
