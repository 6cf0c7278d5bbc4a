/*
 * Covers how single values become text and come back: fractions, dates, flags and lengths of time.
 * The cases separate three outcomes for bad input: a default, null or an exception. Dates get the
 * most care, because the plain parser throws on impossible ones, while the stores catch that and
 * also limit the year.
 */
using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class ValueTextTests : GameTest
{
    [Theory]
    [InlineData(0.5f, "0.5")]
    [InlineData(-0f, "0")]
    [InlineData(1234567f, "1234567")]
    [InlineData(12345678f, "1.234568E+07")]
    [InlineData(0.0001f, "0.0001")]
    [InlineData(0.00001f, "1E-05")]
    [InlineData(-0.1f, "-0.1")]
    public void Fractions_have_one_form(float value, string text)
    {
        Assert.Equal(text, JsonHelper.Serialize(value));
        // Seven digits are written, so the value read back may differ slightly: 12345678 returns
        // as 12345680, within the tolerance of about 12.
        Assert.Equal(value, text.ToFloat(9), MathF.Abs(value) * 1e-6f);
    }

    /// <summary>
    /// Numbers that are not finite or too large count as unreadable, and a comma is refused here
    /// rather than taken for a decimal or thousands mark.
    /// </summary>
    [Theory]
    [InlineData("NaN")]
    [InlineData("Infinity")]
    [InlineData("1e99")]
    [InlineData("1,5")]
    [InlineData("0x10")]
    [InlineData("")]
    [InlineData(null)]
    public void What_is_no_fraction_gives_the_default(string? text) => Assert.Equal(9, text.ToFloat(9));

    /// <summary>
    /// With slashes the day comes first, so 02/01 is 2 January. A long number is read as ticks.
    /// Some unreadable texts give null, others the first day of year 1, so callers must reckon with
    /// both.
    /// </summary>
    [Theory]
    [InlineData("02/01/2024 13:05:09", "2024-01-02 13:05:09")]
    [InlineData("2024-01-02 13:05:09", "2024-01-02 13:05:09")]
    [InlineData("02/01/2024", "2024-01-02 00:00:00")]
    [InlineData("2024-01-02", "2024-01-02 00:00:00")]
    [InlineData("20240102 130509 UTC", null)]
    [InlineData("02/01/24 13:05", null)]
    [InlineData("", null)]
    [InlineData("638397504000000000", "2024-01-02 00:00:00")]
    [InlineData("abc", "0001-01-01 00:00:00")]
    [InlineData("0", "0001-01-01 00:00:00")]
    [InlineData(" 02/01/2024", "0001-01-01 00:00:00")]
    public void Dates_read_in_all_forms(string text, string? date)
        => Assert.Equal(date, text.ToDateTime2()?.ToString("yyyy-MM-dd HH:mm:ss"));

    /// <summary>
    /// The text has the form of a date but names none, or its ticks lie beyond the year 9999. The
    /// parser throws, whereas KeyValueList and LocalPrefs turn that into null, so damaged data does
    /// not stop the caller.
    /// </summary>
    [Theory]
    [InlineData("31/02/2024")]
    [InlineData("2024-13-01")]
    [InlineData("02/01/2024 24:00:00")]
    [InlineData("4000000000000000000")]
    public void An_impossible_date_is_an_error_but_not_in_stored_data(string text)
    {
        Assert.ThrowsAny<ArgumentException>(() => text.ToDateTime2());
        var list = new KeyValueList();
        list.Add("d", text);
        Assert.Null(list.GetDateTime("d"));
        LocalPrefs.SetString("d", text);
        Assert.Null(LocalPrefs.GetDateTime("d"));
    }

    /// <summary>
    /// Years are held between 1970 and 2100, which leaves room to add or subtract a span without
    /// leaving the range of DateTime.
    /// </summary>
    [Theory]
    [InlineData("31/12/9999 23:59:59", 2100)]
    [InlineData("3155378975999999999", 2100)]
    [InlineData("5", 1970)]
    public void Sums_with_a_stored_date_stay_in_the_calendar(string text, int year)
    {
        var store = new LocalDictionary();
        store.SetString("d", text);
        Assert.Equal(year, store.GetDateTime("d")!.Value.Year);
    }

    /// <summary>
    /// The kind is stored in the top bits of the number, hence the much larger one for UTC. The
    /// local form depends on the time zone of the machine, so null skips its comparison.
    /// </summary>
    [Theory]
    [InlineData(DateTimeKind.Unspecified, "638397504000000000")]
    [InlineData(DateTimeKind.Utc, "5250083522427387904")]
    [InlineData(DateTimeKind.Local, null)]
    public void A_saved_date_keeps_its_kind(DateTimeKind kind, string? text)
    {
        var date = new DateTime(2024, 1, 2, 0, 0, 0, kind);
        var saved = date.ToSaveString();
        Assert.Equal(text ?? saved, saved);
        // DateTime equality ignores the kind, so it is compared separately.
        Assert.Equal((date, kind), (saved.ToDateTime(), saved.ToDateTime()!.Value.Kind));
        Assert.Null("0".ToDateTime());
        Assert.Null("abc".ToDateTime());
    }

    /// <summary>
    /// Each text is read with both defaults: if the answers differ, it was not understood. Case and
    /// outer spaces do not matter, and "n" counts as true.
    /// </summary>
    [Theory]
    [InlineData("1", true)]
    [InlineData("n", true)]
    [InlineData("0", false)]
    [InlineData("true", true)]
    [InlineData(" FALSE ", false)]
    [InlineData("yes", null)]
    [InlineData("", null)]
    public void Flags_read(string text, bool? value)
        => Assert.Equal((value ?? true, value ?? false), (text.ToBool(true), text.ToBool(false)));

    [Fact]
    public void Typed_parsing_tells_whether_there_was_a_value()
    {
        // An empty text is a valid 0, but letters are a failure.
        Assert.True(JsonHelper.Deserialize("", out int number) && number == 0);
        Assert.False(JsonHelper.Deserialize("abc", out number));
        // Here, unlike in ToFloat, a comma is accepted as a thousands mark.
        Assert.Equal(1234.5f, JsonHelper.Deserialize("1,234.5", 0f));
        Assert.True(JsonHelper.TryParse("True", out bool flag) && flag);
        // TryParse wants the exact spelling "True", unlike ToBool.
        Assert.False(JsonHelper.TryParse("true", out flag));
        Assert.False(JsonHelper.TryParse("x", out flag));
        Assert.True(JsonHelper.TryParse("02/01/2024", out DateTime? date) && date == new DateTime(2024, 1, 2));
        // A type that the parser does not handle gives false, not an exception.
        Assert.False(JsonHelper.TryParse("1", out Guid _));
    }

    /// <summary>
    /// At most the two largest units are shown and the rest is cut off: 93599 s is 1d 1h 59m 59s
    /// and gives "1d 1h". A unit of zero is left out, and negative lengths count as 0. The clock
    /// form differs only below an hour.
    /// </summary>
    [Theory]
    [InlineData(-5, "0s", "00:00")]
    [InlineData(5, "5s", "00:05")]
    [InlineData(60, "1m", "01:00")]
    [InlineData(65, "1m 5s", "01:05")]
    [InlineData(3599, "59m 59s", "59:59")]
    [InlineData(3600, "1h", "1h")]
    [InlineData(3661, "1h 1m", "1h 1m")]
    [InlineData(86399, "23h 59m", "23h 59m")]
    [InlineData(86400, "1d", "1d")]
    [InlineData(93599, "1d 1h", "1d 1h")]
    public void Lengths_of_time_are_short(int seconds, string text, string clock)
        => Assert.Equal((text, clock), (seconds.ToHMSString(), seconds.ToHHMMSSString()));

    [Fact]
    public void Dates_compare_by_whole_days()
    {
        var date = new DateTime(2024, 3, 10, 23, 0, 0);
        Assert.True(date.IsDayGreaterThan(new DateTime(2023, 3, 10)));
        Assert.False(date.IsDayGreaterThan(new DateTime(2024, 3, 10, 9, 0, 0)));
        Assert.False(date.IsDayGreaterThan(new DateTime(2024, 3, 11)));
        // GetTotalDays cuts the elapsed time toward zero and does not count midnights: 23 h 59 min
        // back is the day before, yet gives 0, and 25 h ahead gives -1.
        Assert.Equal(0, date.GetTotalDays(date.AddMinutes(-1439)));
        Assert.Equal(-1, date.GetTotalDays(date.AddHours(25)));
        // Halves go to the even number, so 1.5 and 2.5 both give 2.
        Assert.Equal((2, 2, -2), (Seconds(1.5), Seconds(2.5), Seconds(-1.5)));
        Assert.Equal(new DateTime(2025, 1, 1), new DateTime(2024, 12, 31, 15, 30, 0).GetNextDayMonthYear());
        Assert.Equal((-1, 0), (((DateTime?)null).Compare(date), ((DateTime?)null).Compare(null)));
        Assert.Equal("10/03/2024 23:00:00", date.ToString2());
        Assert.Equal("(null)", ((DateTime?)null).ToNullOrString2());
        // This variant keeps the sign, where ToHMSString would give "0s".
        Assert.Equal("-1m 1s", (-61).ToHMSString2());
        // Fractions of a second round up, so 59.01 s is already a full minute.
        Assert.Equal("1m", 59.01f.ToHMSString());

        int Seconds(double seconds) => date.GetSecondsToNextDateTime(date.AddSeconds(seconds));
    }
}
