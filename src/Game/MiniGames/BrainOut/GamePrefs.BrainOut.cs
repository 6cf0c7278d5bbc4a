namespace Nimbril;

/// <content>Levels with a twist.</content>
public static partial class GamePrefs
{
    public static int BrainOutTickets { get => UserData.BrainOutTickets; set => UserData.BrainOutTickets = value; }
    public static bool HasBrainOutTicket => BrainOutTickets > 0;

    /// <summary>The one to play next.</summary>
    public static int BrainOutMaxLevel { get => UserData.BrainOutMaxLevel; set => UserData.BrainOutMaxLevel = value; }
    public static int BrainOutCurrentLevel => BrainOutMaxLevel;
    public static int BrainOutRewardedLevel { get => UserData.BrainOutRewardedLevel; set => UserData.BrainOutRewardedLevel = value; }
    public static int BrainOutVideoChangeCarCount
    {
        get => UserData.BrainOutVideoChangeCarCount;
        set => UserData.BrainOutVideoChangeCarCount = value;
    }

    public static bool HasBrainOutWinRewards() => BrainOutMaxLevel >= 2 && BrainOutRewardedLevel < BrainOutMaxLevel;
    public static void SetClaimedBrainOutWinRewards() => BrainOutRewardedLevel = BrainOutMaxLevel;

    public static bool BrainOutUnlocked
        => IsFunctionUnlocked(UnlockFunctionType.BrainOut)
            || (RemoteConfig.ActiveBrainOut && MaxLevel >= LevelUnlockFunctionScriptableObject.LevelUnlockBrainOut);

    /// <summary>Comes with tickets. Later it does nothing.</summary>
    public static void UnlockBrainOut()
    {
        if (IsFunctionUnlocked(UnlockFunctionType.BrainOut))
            return;
        SetFunctionUnlocked(UnlockFunctionType.BrainOut);
        BrainOutTickets += BrainOutConfig.TicketUnlock;
        AnalyticsManager.LogGetItem(ItemType.BrainOutTicket, BrainOutConfig.TicketUnlock, GetFromType.Unlock);
    }
}
