using System;

namespace Nimbril;

/// <content>A free turn of the lucky wheel, and free coins for a video.</content>
public static partial class GamePrefs
{
    public static DateTime? FreeChestReadyTime
    {
        get => GameData.FreeChestReadyTime.WithinWait(Configs.FreeLuckyWheel);
        set => GameData.FreeChestReadyTime = value;
    }

    public static bool HasFreeSpin() => TimeHelper.IsCurrentTimeOver(FreeChestReadyTime, overIfNoValue: true);

    public static void SetNextFreeSpin() => FreeChestReadyTime = TimeHelper.GetNextDateTime(Configs.FreeLuckyWheel);
}
