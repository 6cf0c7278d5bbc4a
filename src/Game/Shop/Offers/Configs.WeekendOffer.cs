using System;
using System.Collections.Immutable;

namespace Nimbril;

/// <content>The offer of the weekend.</content>
public static partial class Configs
{
    public static bool WeekendInGame => RemoteConfig.WeekendIngame;

    /// <summary>The first read in a weekend also starts its offer: it stores when the next one comes, and reports this one.</summary>
    public static bool HasWeekendOffer
    {
        get
        {
            if (GamePrefs.MaxLevel < LevelUnlockFunctionScriptableObject.Instance?.LevelOffer4Pack
                || GamePrefs.SumUserBuy < RemoteConfig.ValueWeekend1 || TimeHelper.DaysFromFirstOpen < RemoteConfig.DayToShowWeekend)
                return false;
            var today = (int)TimeHelper.CurrentDateTime.DayOfWeek;
            var daysLeft = DaysFromTo(today, RemoteConfig.DayEndWeekend);
            if (daysLeft < 1 || daysLeft >= DaysFromTo(RemoteConfig.DayStartWeekend, RemoteConfig.DayEndWeekend))
                return false;
            if (TimeHelper.IsNullOrLessThanCurrentTime(GamePrefs.NextTimeShowWeekendOffer))
                StartWeekendOffer(today);
            return true;
        }
    }

    public static DateTime WeekendEndTime
        => TimeHelper.CurrentDateTime.Date.AddDays(DaysFromTo((int)TimeHelper.CurrentDateTime.DayOfWeek, RemoteConfig.DayEndWeekend));

    private static void StartWeekendOffer(int today)
    {
        if (GamePrefs.SumUserBuyToShowWeekend >= RemoteConfig.ValueWeekend3)
            GamePrefs.SumUserBuyToShowWeekend = RemoteConfig.ValueResetWeekend;
        GamePrefs.NextTimeShowWeekendOffer = TimeHelper.CurrentDateTime.Date.AddDays(DaysFromTo(today, RemoteConfig.DayStartWeekend) + 1);
        ReportWeekendOffer();
    }

    /// <summary>Days of the week count from Sunday, 0.</summary>
    private static int DaysFromTo(int day, int otherDay) => (otherDay - day + 7) % 7;

    private static void ReportWeekendOffer()
    {
        GamePrefs.LogShowWeekendOffer = false;
        EventAnalyticConfigs.LogEventShowWeekend(GetIndexWeekendGroup(GamePrefs.SumUserBuyToShowWeekend));
    }

    /// <summary>1 to 3, by what the player has spent.</summary>
    public static int GetIndexWeekendGroup(int sumIAP)
        => sumIAP >= RemoteConfig.ValueWeekend3 ? 3 : sumIAP >= RemoteConfig.ValueWeekend2 ? 2 : 1;

    public static ImmutableArray<TypeIAP> GetSpecialWeekendPacks()
    {
        if (GamePrefs.LogShowWeekendOffer)
            ReportWeekendOffer();
        if (GamePrefs.SumUserBuy == 0 && GamePrefs.AdsRemoved)
            GamePrefs.SumUserBuy = PremiumUserBuyed;
        return GetIndexWeekendGroup(GamePrefs.SumUserBuyToShowWeekend) switch
        {
            3 => multiPackTypeIAPsPremium2,
            2 => multiPackTypeIAPsPremium1,
            _ => multiPackTypeIAPsFree,
        };
    }
}
