using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Engine;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Server;

public sealed class RepostTests : ServerTest
{
    /// <summary>Without those that every start sends.</summary>
    private List<string> Reposts => [.. Host.Web.Requests.Where(static request => PathOf(request) == "/RePostEvent3")
        .Select(static request => request.Body!).Where(static json => NameOf(json) != "StartSession")];

    private static void Log(string name) => ServerHelper.LogEvent(name, "uid", 1);

    private static string NameOf(string json) => JsonElement.Parse(json).GetString("eid");

    [Fact]
    public void Events_wait_over_a_restart_until_the_server_is_back()
    {
        Host.Web.CutOff();
        Start();
        Log("A");
        Log("B");
        Start();
        Assert.Empty(Reposts);

        Host.Web.Answer = null;
        Wait(25);
        Assert.Equal(["A", "B"], Reposts.Select(NameOf));
        Assert.StartsWith($$"""{"uid":"{{ServerHelper.UserID}}","pla":11,"ver":"0.1.0","eid":"A","pvs":{"uid":1},""", Reposts[0]);
        Assert.Matches(""","ltm":"0[345]/01/2027 [0-9:]+","err":81}$""", Reposts[0]);
        Start();
        Assert.Empty(Reposts);
    }

    [Theory]
    [InlineData(408, new[] { 0, 10, 30, 60 })]
    [InlineData(500, new[] { 0, 3, 9, 18, 30, 45, 60 })]
    public void The_pauses_grow(int status, int[] seconds)
    {
        Start();
        var (start, tries) = (Clock.RealTime, new List<double>());
        Host.Web.Answer = request =>
        {
            if (PathOf(request) == "/RePostEvent3")
                tries.Add(Clock.RealTime - start);
            return WebReply.Refused(status);
        };
        Log("A");
        Run(65);
        Assert.Equal(seconds, tries.Select(static time => (int)time));
    }

    [Theory]
    [InlineData(200, "#4")]
    [InlineData(400, "")]
    public void An_event_that_is_refused_for_good_does_not_block_the_others(int status, string text)
    {
        Start();
        Host.Web.Answer = request => PathOf(request) == "/PostEvent3" ? TimedOut
            : request.Body!.Contains("Bad") ? status == 200 ? WebReply.Ok(text) : WebReply.Refused(status) : null;
        Log("Bad");
        Log("Good");
        Run();
        Assert.Equal(["Bad", "Good"], Reposts.Select(NameOf));
        Assert.Equal("", RepostEventHelper.Serialize());
    }

    [Fact]
    public void A_live_event_that_the_server_refuses_is_dropped()
    {
        Start();
        Answer("/PostEvent3", WebReply.Ok("#4"));
        Log("A");
        Run();
        Assert.Empty(Reposts);
    }

    [Fact]
    public void A_full_queue_forgets_its_oldest_event()
    {
        for (var i = 0; i <= RepostEventHelper.MaxEvents; i++)
            RepostEventHelper.OnPostEventFailed($$"""{"eid":"{{i}}"}""", ErrorCode.RequestTimeout);
        var lines = RepostEventHelper.Serialize().Split('\n');
        Assert.Equal((RepostEventHelper.MaxEvents, "1"), (lines.Length, NameOf(lines[0])));
    }
}
