using System;
using Engine;

namespace Nimbril;

/// <summary>
/// The game's two clocks. <see cref="CurrentDateTime"/> is the device's, which the player can set.
/// <see cref="Now"/> comes from the network and runs on by itself; without a network it is the device's too.
/// </summary>
public static class TimeHelper
{
    private const string LocalFirstOpenKey = "b2";
    private const string GlobalFirstOpenKey = "b3";
    private const string OldFirstOpenKey = "_e8";

    private static readonly TimeSpan _mostDrift = TimeSpan.FromSeconds(5);

    private static readonly PerGame<float> _startTime = new();

    /// <summary>What the device's clock showed when <see cref="Clock.RealTime"/> was 0.</summary>
    private static readonly PerGame<DateTime> _zero = new();

    private static readonly PerGame<DateTime?> _localFirstOpenDateTime = new();
    private static readonly PerGame<DateTime?> _localStartDateTime = new();
    private static readonly PerGame<DateTime?> _globalFirstOpenDateTime = new();

    /// <summary>In universal time: summer time may begin or end while the game runs.</summary>
    private static readonly PerGame<DateTime?> _globalStartDateTime = new();

    /// <summary>Any page that is always there and tells the date.</summary>
    public static string WebSite => RemoteConfig.TimeURL;

    /// <summary>Seconds since the start, whatever the game does.</summary>
    public static float CurrentTime => (float)Clock.RealTime;

    public static DateTime CurrentDateTime => Clock.Now;

    public static DateTime Now => GlobalDateTimeByStart ?? CurrentDateTime;

    public static DateTime? GlobalStartDateTime => Now;

    /// <summary>Null while no date has come from the network.</summary>
    public static DateTime? GlobalDateTimeByStart => (_globalStartDateTime.Value + SinceStart)?.ToLocalTime();

    public static DateTime? GlobalFirstOpenDateTime
    {
        get => _globalFirstOpenDateTime.Value;
        set => _globalFirstOpenDateTime.Value = value;
    }

    public static DateTime Today => Now.Date;

    private static TimeSpan SinceStart => TimeSpan.FromSeconds(CurrentTime - _startTime.Value);

    /// <summary>
    /// Once, when the game starts. The dates of the first launch are there at once; <paramref name="onReady"/> comes when
    /// the network has told the date or has not answered in time, two seconds at most.
    /// </summary>
    public static void Init(Action? onReady = null)
    {
        _startTime.Value = CurrentTime;
        _zero.Value = GetZero();
        var oldDate = InitLocalFirstOpen();
        _localStartDateTime.Value = CurrentDateTime;

        if (LocalPrefs.HasKey(GlobalFirstOpenKey))
        {
            _globalFirstOpenDateTime.Value = LocalPrefs.GetDateTime(GlobalFirstOpenKey);
            UpdateGlobalTime(onReady);
        }
        else if (oldDate is not null)
        {
            StoreGlobalFirstOpen(oldDate);
            UpdateGlobalTime(onReady);
        }
        else
        {
            GlobalDateTime(date =>
            {
                StoreGlobalFirstOpen(date ?? _localFirstOpenDateTime.Value);
                if (date is null)
                {
                    UpdateGlobalTime(onReady);
                    return;
                }
                SetNow(date);
                onReady?.Invoke();
            });
        }
    }

    private static DateTime GetZero() => Clock.UtcNow.AddSeconds(-Clock.RealTime);

    /// <summary>
    /// Once a frame. While the computer sleeps, nobody counts the seconds since the start. Then the network is asked again, and if it
    /// doesn't answer the device is right.
    /// </summary>
    public static void Update()
    {
        var drift = GetZero() - _zero.Value;
        if (drift.Duration() < _mostDrift)
            return;
        _zero.Value += drift;
        GlobalDateTime(static date =>
        {
            if (date is not null || _globalStartDateTime.Value is not null)
                SetNow(date ?? CurrentDateTime);
        });
    }

    /// <summary>The date that an older version had kept, the first time.</summary>
    private static DateTime? InitLocalFirstOpen()
    {
        if (LocalPrefs.HasKey(LocalFirstOpenKey))
        {
            _localFirstOpenDateTime.Value = LocalPrefs.GetDateTime(LocalFirstOpenKey);
            return null;
        }
        DateTime? oldDate = DateTime.TryParse(LocalPrefs.GetString(OldFirstOpenKey), out var date) ? date : null;
        LocalPrefs.DeleteKey(OldFirstOpenKey);
        _localFirstOpenDateTime.Value = oldDate ?? CurrentDateTime;
        LocalPrefs.SetDateTime(LocalFirstOpenKey, _localFirstOpenDateTime.Value);
        return oldDate;
    }

    private static void StoreGlobalFirstOpen(DateTime? date)
    {
        _globalFirstOpenDateTime.Value = date;
        LocalPrefs.SetDateTime(GlobalFirstOpenKey, date);
    }

    private static void SetNow(DateTime? date) => _globalStartDateTime.Value = date?.ToUniversalTime() - SinceStart;

    /// <summary>Asks the network for the date, in local time; null when it does not answer within a second.</summary>
    public static void GlobalDateTime(Action<DateTime?> callback)
        => Web.Send(new WebRequest(WebSite) { TimeOut = TimeSpan.FromSeconds(1), WithoutBody = true },
            reply => callback(reply.IsSuccess ? reply.Date?.ToLocalTime() : null));

    /// <summary>Sets the game's clock by the network; nothing changes when that does not answer.</summary>
    public static void UpdateGlobalTime(Action? onReady = null) => GlobalDateTime(date =>
    {
        if (date is not null)
            SetNow(date);
        onReady?.Invoke();
    });

    /// <summary>Days since the first start, which counts from its midnight; 0 when nobody knows.</summary>
    public static int DaysFromFirstOpen
    {
        get
        {
            var install = GamePrefs.InstallTime ?? _localFirstOpenDateTime.Value;
            return ((GlobalDateTimeByStart ?? _localStartDateTime.Value + SinceStart) - install)?.Days ?? 0;
        }
    }

    /// <summary>Whether a new day has begun by the game's clock.</summary>
    public static bool CheckNewDay(DateTime oldDate) => IsNewDay(oldDate, Today);

    /// <summary>
    /// A clock that was put back by a few days begins no new day; by a month it does, or the next would be long in coming.
    /// </summary>
    internal static bool IsNewDay(DateTime oldDate, DateTime now)
        => now.Year > oldDate.Year || now.Month > oldDate.Month || now.Day > oldDate.Day;

    public static DateTime GetDateTimeOrNow(DateTime? dateTime) => dateTime ?? Now;

    public static bool Equals(DateTime? dateTime1, DateTime? dateTime2) => dateTime1 == dateTime2;

    /// <summary>-1, 0 or 1; dates up to half a second apart count as the same.</summary>
    public static int Compare(DateTime dateTime1, DateTime dateTime2) => (dateTime1 - dateTime2).TotalSeconds switch
    {
        < -0.5 => -1,
        > 0.5 => 1,
        _ => 0,
    };

    public static DateTime GetNextDateTime(int seconds) => GetNextDateTime(null, seconds);

    /// <summary>
    /// Counts from the date, or from now when that is past. The seconds are real ones, also when summer time begins or ends among them.
    /// </summary>
    public static DateTime GetNextDateTime(DateTime? dateTime, int seconds)
    {
        var (current, date) = (Clock.UtcNow, dateTime?.ToUniversalTime());
        return (date > current ? date.Value : current).AddSeconds(seconds).ToLocalTime();
    }

    public static bool IsCurrentTimeOver(DateTime dateTime) => Clock.UtcNow > dateTime.ToUniversalTime();

    public static bool IsCurrentTimeOver(DateTime? dateTime, bool overIfNoValue)
        => dateTime is { } date ? Compare(CurrentDateTime, date) > 0 : overIfNoValue;

    /// <summary>Whole seconds until the date, negative when it is past; 0 for null.</summary>
    public static int SecondsFromCurrent(DateTime? dateTime) => SecondsFromCurrent(CurrentDateTime, dateTime);

    /// <summary>Whole seconds since the date; 0 for null.</summary>
    public static int SecondsToCurrent(DateTime? dateTime) => SecondsToCurrent(CurrentDateTime, dateTime);

    public static int SecondsFromCurrent(DateTime? current, DateTime? dateTime)
        => (int)((dateTime - current)?.TotalSeconds ?? 0);

    public static int SecondsToCurrent(DateTime? current, DateTime? dateTime) => SecondsFromCurrent(dateTime, current);

    public static bool IsNullOrLessThanCurrentTime(DateTime? dateTime) => dateTime is not { } date || IsCurrentTimeOver(date);

    public static bool IsNullOrGreaterThanCurrentTime(DateTime? dateTime)
        => dateTime is null || dateTime > CurrentDateTime;

    public static bool IsNowOver(DateTime? dateTime) => dateTime is null || Now > dateTime;

    public static bool IsNowLessThan(DateTime? dateTime) => Now < dateTime;
}
