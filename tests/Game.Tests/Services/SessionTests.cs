using System;
using Engine;
using Game.Tests.Player;
using Nimbril;
using Xunit;

namespace Game.Tests.Services;

public sealed class SessionTests : PlayerTest
{
    private static readonly DateTime _noon = new(2027, 3, 5, 12, 0, 0);

    private static DateTime? LastSeen => FileHelper.LoadBinary<string>("st.data").ToDateTime();

    [Theory]
    [InlineData(-50, null, "11:10:00", 600, 3000)]
    [InlineData(null, -40, "11:20:00", 1200, 2400)]
    [InlineData(-90, null, "11:00:00", 0, 3600)]
    public void A_start_tells_when_the_session_before_ended(int? inFile, int? inSave, string end, int lastSeconds, int offSeconds)
    {
        SetClock(_noon);
        (GamePrefs.SessionCount, GamePrefs.SessionLastStartMaxLevel, GamePrefs.SessionLastEndMaxLevel) = (4, 2, 5);
        GamePrefs.SessionLastStartTime = _noon.AddMinutes(-60);
        GamePrefs.SessionLastEndTime = inSave is null ? null : _noon.AddMinutes(inSave.Value);
        if (inFile is not null)
            FileHelper.SaveBinary(_noon.AddMinutes(inFile.Value).ToSaveString(), "st.data");
        SessionTracker.Init();
        SessionTracker.Start();
        Assert.Equal($$"""StartSession {"count":5,"startTime":"05/03/2027 12:00:00","lastEndTime":"05/03/2027 {{end}}","""
            + $$""" "lastSeconds":{{lastSeconds}},"offSeconds":{{offSeconds}},"MaxLevel":1,"LastLevelCount":3}""".TrimStart(),
            Assert.Single(Reports.Take()));
        Assert.Equal((end, _noon), ($"{LastSeen:HH:mm:ss}", GamePrefs.SessionLastStartTime));
    }

    [Fact]
    public void A_time_that_is_no_date_counts_as_none()
    {
        FileHelper.SaveBinary($"{long.MaxValue}", "st.data");
        SessionTracker.Init();
        SessionTracker.Start();
        Assert.Contains("\"count\":1", Assert.Single(Reports.Take()));
    }

    [Fact]
    public void The_file_follows_the_running_game_each_minute_and_at_a_pause()
    {
        _ = Manager.Instance;
        SessionTracker.Init();
        SessionTracker.Start();
        Host.Run(Game, 59);
        Assert.Null(LastSeen);
        Host.Run(Game, 21);
        Assert.Equal(Now.AddSeconds(-20), LastSeen!.Value, TimeSpan.FromSeconds(0.1));
        Game.Pause(true);
        Assert.Equal(Now, LastSeen);
    }

    [Fact]
    public void Play_time_leaves_out_a_pause_and_counts_once_however_often_the_pause_is_told()
    {
        LocalPrefs.TimeFromInstall = 100;
        _ = TimerCounter.Instance;
        Step(20.25);
        Game.Pause(true);
        Step(5);
        Game.Pause(true);
        Step(5);
        Game.Pause(false);
        Step(3.25);
        Assert.Equal((23, 123, 120), (TimerCounter.TimeFromStart, TimerCounter.TimeFromFirstOpen, LocalPrefs.TimeFromInstall));
        Assert.Equal(20, LocalPrefs.EndTimestamp);
    }

    [Theory]
    [InlineData("", 200, """{"country":"Peru"}""", "Chile")]
    [InlineData("http://where.org", 200, """{"country":"Peru"}""", "Chile")]
    [InlineData("https://where.org/", 200, """{"status":"success","country":"Peru","lat":-12.04}""", "Peru")]
    [InlineData("https://where.org", 403, """{"country":"Forbidden"}""", "Chile")]
    [InlineData("https://where.org", 200, """{"status":"fail","message":"invalid key"}""", "Chile")]
    [InlineData("https://where.org", 200, "<html>Log in to our network</html>", "Chile")]
    public void Only_a_good_answer_of_a_named_service_replaces_the_location(string address, int status, string answer, string country)
    {
        LocalPrefs.Location = """{"country":"Chile"}""";
        SetRemote($$"""{ "location_url": "{{address}}", "location_key": "a&b" }""");
        Host.Web.Answer = _ => status == 200 ? WebReply.Ok(answer) : WebReply.Refused(status, answer);
        Manager.AddComponent<DetectLocation>();
        Host.Run(Game, 0.1);
        Cached.Init();
        Assert.Equal(country, Cached.Country);
        Assert.All(Host.Web.Requests,
            static request => Assert.Matches(@"^https://where\.org/json/\?fields=.*&key=a%26b$", request.Address));
    }
}
