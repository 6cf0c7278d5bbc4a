using System;
using Engine;

namespace Nimbril;

/// <content>The values that have no other owner.</content>
public static partial class LocalPrefs
{
    /// <summary>More seconds than this can't be right.</summary>
    private const long LongestTimeFromInstall = int.MaxValue;

    private static readonly PerGame<bool> _activeBannerGiftCode = new();

    public static bool PassedLevel1
    {
        get => GetBool("b");
        set => SetBool("b", value);
    }

    /// <summary>Somebody who has not come past level 1 and is reminded of the game on the first day.</summary>
    public static bool NewUser
    {
        get => GetBool("f");
        set => SetBool("f", value);
    }

    /// <summary>The day for which reminders were set up last.</summary>
    public static DateTime? InDayFirstOpen
    {
        get => GetDateTime("b4");
        set => SetDateTime("b4", value);
    }

    /// <summary>A video that can't be shown gives its reward all the same.</summary>
    public static bool SkipVideo
    {
        get => GetBool("b5");
        set => SetBool("b5", value);
    }

    /// <summary>Shows the built-in prices instead of the store's.</summary>
    public static bool SkipLocalizedPrice
    {
        get => GetBool("b6", true);
        set => SetBool("b6", value);
    }

    /// <summary>Purchases as older versions counted them.</summary>
    public static int CountBuyIAP
    {
        get => GetInt("_c");
        set => SetInt("_c", value);
    }

    /// <summary>Seconds from the last start, or return, to the pause or end after it.</summary>
    public static long EndTimestamp
    {
        get => GetLong("_e3", -1);
        set => SetLong("_e3", value);
    }

    public static string DayTimeResetWeekend
    {
        get => GetString("_e4");
        set => SetString("_e4", value);
    }

    /// <summary>All seconds of play. A broken count is guessed from the days since the installation.</summary>
    public static long TimeFromInstall
    {
        get => GetLong("_e7") is < LongestTimeFromInstall and var seconds ? seconds : 3600L * Math.Max(0, TimeHelper.DaysFromFirstOpen);
        set => SetLong("_e7", value);
    }

    /// <summary>The last answer of the location service.</summary>
    public static string Location
    {
        get => GetString("_e9");
        set => SetString("_e9", value);
    }

    /// <summary>The oldest version that may go on; the game server asks for it.</summary>
    public static string RequireUpdateVersion
    {
        get => GetString(LocalKeys.RequireUpdateVersion);
        set => SetString(LocalKeys.RequireUpdateVersion, value);
    }

    /// <summary>The gift popup is to offer the free code. Not stored.</summary>
    public static bool ActiveBannerGiftCode
    {
        get => _activeBannerGiftCode.Value;
        set => _activeBannerGiftCode.Value = value;
    }

    public static void SetCountLoseAtLevel(int level, bool isWin)
    {
        if (isWin)
            DeleteKey(GetLoseKey(level));
        else
            SetInt(GetLoseKey(level), GetCountLoseAtLevel(level) + 1);
    }

    /// <summary>Losses since the last win.</summary>
    public static int GetCountLoseAtLevel(int level) => GetInt(GetLoseKey(level));

    private static string GetLoseKey(int level) => string.Format(Configs.KEY_COUNT_LOSE_LEVEL, level);
}
