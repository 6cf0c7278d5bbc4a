using System;
using Nimbril.MiniGames;
using Nimbril.MiniGames.UnblockCar;

namespace Nimbril;

/// <content>
/// The mini game beside the saga. One level can be won in each window of time; the games that are unlocked take turns,
/// and each goes through its levels in a shuffled order.
/// </content>
public static partial class GamePrefs
{
    public static bool IsUnlockMiniGame => IsMiniGameUnlocked(MiniGameType.UnblockCar) || IsMiniGameUnlocked(MiniGameType.MatchThree);

    /// <summary>The level of the present window was won.</summary>
    public static bool IsWonMiniGame { get => UserData.MiniGameCompleted; set => UserData.MiniGameCompleted = value; }

    /// <summary>The end of the present window.</summary>
    public static DateTime? MiniGameEndTime
    {
        get => (CurrentMiniGameType switch
        {
            MiniGameType.UnblockCar => UserData.UnblockCarEndTime,
            MiniGameType.MatchThree => UserData.MatchThreeEndTime,
            _ => null,
        }).WithinWait((long)Configs.TimePlayMiniGame + Configs.TimeRestPlayMiniGame);
        set
        {
            if (CurrentMiniGameType == MiniGameType.UnblockCar)
                UserData.UnblockCarEndTime = value;
            else if (CurrentMiniGameType == MiniGameType.MatchThree)
                UserData.MatchThreeEndTime = value;
        }
    }

    /// <summary>A game that is locked leaves its turn to one that is not.</summary>
    private static MiniGameType CurrentMiniGameType
    {
        get
        {
            if (!IsMiniGameUnlocked((MiniGameType)UserData.MiniGameCurrentType))
                PassMiniGameTurn();
            return (MiniGameType)UserData.MiniGameCurrentType;
        }
    }

    public static bool IsMiniGameUnlocked(MiniGameType gameType) => gameType switch
    {
        MiniGameType.UnblockCar => RemoteConfig.UnblockCarEnabled
            && (IsFunctionUnlocked(UnlockFunctionType.MiniGame) || MaxLevel >= LevelUnlockFunctionScriptableObject.LevelUnlockUnblockCar),
        MiniGameType.MatchThree => RemoteConfig.MatchThreeEnabled
            && (IsFunctionUnlocked(UnlockFunctionType.MatchThree) || MaxLevel >= LevelUnlockFunctionScriptableObject.LevelUnlockMatchThree),
        _ => false,
    };

    public static void GetCurrentMiniGame(out MiniGameType miniGameType, out int level)
    {
        miniGameType = CurrentMiniGameType;
        level = 1;
        if (miniGameType == MiniGameType.UnblockCar)
        {
            if (UserData.UnblockCarLevels is null or [])
                UserData.UnblockCarLevels = UnblockCarController.CreateRandomLevels();
            level = Math.Max(1, UserData.UnblockCarCurrentLevel);
        }
        else if (miniGameType == MiniGameType.MatchThree)
        {
            if (UserData.MatchThreeLevels is null or [])
                UserData.MatchThreeLevels = CreateFirstMatchThreeLevels();
            level = Math.Max(1, UserData.MatchThreeCurrentLevel);
        }
    }

    /// <summary>A game that is new takes the turn, and its first window begins now.</summary>
    public static void BeginMiniGame(MiniGameType gameType)
    {
        UserData.MiniGameCurrentType = (int)gameType;
        MiniGameEndTime = TimeHelper.CurrentDateTime.AddSeconds(Configs.TimePlayMiniGame);
        IsWonMiniGame = false;
    }

    /// <summary>
    /// Opens the next window, for the game whose turn it is. Windows end whole periods after the first one. A level that was not won
    /// makes way for the next, as it may be too hard. Only the first one of Match-3 comes until it is won, as it is the game's lesson.
    /// </summary>
    public static void NextMiniGame()
    {
        var period = TimeSpan.FromSeconds((long)Configs.TimePlayMiniGame + Configs.TimeRestPlayMiniGame);
        var now = TimeHelper.CurrentDateTime;
        var end = MiniGameEndTime ?? now;
        end += period * Math.Max(1, Math.Ceiling((now - end) / period));
        if (!IsWonMiniGame && (CurrentMiniGameType == MiniGameType.UnblockCar || UserData.MatchThreeWinCount > 0))
            NextMiniGameLevel();
        PassMiniGameTurn();
        MiniGameEndTime = end;
        IsWonMiniGame = false;
    }

    /// <summary>
    /// After a win: the game moves to its next level. Where videos open the games there are no windows, so the turn passes here.
    /// </summary>
    public static void SetNextMiniGame()
    {
        NextMiniGameLevel();
        if (RemoteConfig.VideoMiniGameEnabled)
            PassMiniGameTurn();
    }

    public static void IncreaseUnblockCarWinCount() => UserData.UnblockCarWinCount++;
    public static void IncreaseMatchThreeWinCount() => UserData.MatchThreeWinCount++;

    /// <summary>Match-3 has no turn before it is announced.</summary>
    private static void PassMiniGameTurn()
    {
        var other = UserData.MiniGameCurrentType == (int)MiniGameType.UnblockCar ? MiniGameType.MatchThree : MiniGameType.UnblockCar;
        if (IsMiniGameUnlocked(other) && (other == MiniGameType.UnblockCar || IsFunctionUnlocked(UnlockFunctionType.MatchThree)))
            UserData.MiniGameCurrentType = (int)other;
    }

    private static void NextMiniGameLevel()
    {
        if (CurrentMiniGameType == MiniGameType.UnblockCar)
        {
            (UserData.UnblockCarLevels, UserData.UnblockCarCurrentLevelIndex) = UserData.UnblockCarLevels is [_, ..] levels
                ? MiniGameSaveData.Advance(levels, UserData.UnblockCarCurrentLevelIndex, UnblockCarController.TotalLevel)
                : (UnblockCarController.CreateRandomLevels(), 0);
        }
        else if (CurrentMiniGameType == MiniGameType.MatchThree)
        {
            (UserData.MatchThreeLevels, UserData.MatchThreeCurrentLevelIndex) = UserData.MatchThreeLevels is [_, ..] levels
                ? MiniGameSaveData.Advance(levels, UserData.MatchThreeCurrentLevelIndex, MatchThree.Config.TotalLevel)
                : (CreateFirstMatchThreeLevels(), 0);
        }
    }

    /// <summary>Level 1 teaches the game, so it comes first.</summary>
    private static int[] CreateFirstMatchThreeLevels()
    {
        var levels = MatchThree.Config.CreateRandomLevels();
        levels[Array.IndexOf(levels, 1)] = levels[0];
        levels[0] = 1;
        return levels;
    }
}
