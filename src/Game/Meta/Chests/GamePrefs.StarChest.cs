using System;

namespace Nimbril;

/// <content>Stars of won levels fill a chest, at most two chests' worth; one opens a day.</content>
public static partial class GamePrefs
{
    public static int ChestStars { get => GameData.Stars; set => GameData.Stars = value; }
    public static int CountStarChest { get => GameData.CountStarChest; set => GameData.CountStarChest = value; }

    public static bool StarChestUnlocked
    {
        get => IsFunctionUnlocked2(UnlockFunctionType.StarChest);
        set => SetFunctionUnlocked(UnlockFunctionType.StarChest, value);
    }

    /// <summary>From then on a chest can be opened. The first one can at once.</summary>
    public static DateTime? StarChestStartTime
    {
        get => (GameData.StarChestStartTime ??= StarChestUnlocked ? TimeHelper.CurrentDateTime.AddSeconds(-60) : null)
            .WithinWait(Configs.NextStarChestSeconds);
        set => GameData.StarChestStartTime = value;
    }

    public static bool IsStarChestActive => StarChestUnlocked && TimeHelper.CurrentDateTime > StarChestStartTime;

    /// <summary>Whole days since the chest could be opened.</summary>
    public static int NumberActiveStarChest => TimeHelper.SecondsToCurrent(StarChestStartTime) / Configs.NextStarChestSeconds;

    public static int MaxStarEaning => Configs.CHEST_STAR_REQUIRES * Configs.MaxActiveStarChest;

    public static bool CanEarnStarChest
        => IsStarChestActive
            && ChestStars < (NumberActiveStarChest > 0 ? MaxStarEaning : Configs.CHEST_STAR_REQUIRES);
}
