using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Server;

public sealed class RankingTests : ServerTest
{
    private List<SagaRankingResult>? Fetch(RankZone zone = RankZone.Global)
    {
        var answers = new List<List<SagaRankingResult>?>();
        if (zone == RankZone.Global)
            ServerHelper.GetSagaGlobalRanking(100, 100, (tops, arounds) => answers.Add(tops?.Concat(arounds!).ToList()));
        else
            ServerHelper.GetSagaLocalRanking(100, 100, (tops, arounds) => answers.Add(tops?.Concat(arounds!).ToList()));
        Run();
        return Assert.Single(answers);
    }

    private static List<string>? Last()
    {
        List<string>? rows = null;
        ServerHelper.GetLastSagaGlobalRanking((tops, arounds) => rows = tops?.Concat(arounds!).Select(static row => $"{row}").ToList());
        return rows;
    }

    private static string Row(string id, int level) => $$"""{"id":"{{id}}","rank":70,"maxLevel":{{level}},"stars":1}""";

    [Fact]
    public void The_player_stands_among_computer_rivals_who_advance_as_the_days_pass()
    {
        Start();
        ServerHelper.UpdateSagaRanking(Configs.MAX_LEVEL / 4, 20);
        var rows = Fetch()!;
        var own = Assert.Single(rows, static row => !row.IsFake);
        Assert.True(own.IsCurrentUser);
        Assert.Equal(Enumerable.Range(1, rows.Count), rows.Select(static row => row.Rank));
        Assert.InRange(Fetch(RankZone.Local)!.Count, 10, rows.Count / 2);

        Host.WallClockOffset += TimeSpan.FromDays(10);
        TimeHelper.UpdateGlobalTime();
        Run();
        Assert.True(Fetch()!.Single(static row => row.IsCurrentUser).Rank > own.Rank);
    }

    [Fact]
    public void The_last_ranking_is_there_after_a_restart_unless_it_lacks_the_player()
    {
        Start();
        var rows = Fetch()!.ConvertAll(static row => $"{row}");
        Host.Web.CutOff();
        Start();
        Assert.Null(Fetch());
        Assert.Equal(rows, Last());

        Host.Web.Answer = null;
        ServerHelper.RemoveSagaRanking(UserData.UserID, null);
        Assert.NotNull(Fetch());
        Assert.Null(Last());
    }

    [Fact]
    public void The_lighter_query_mixes_the_countrys_rows_in_and_numbers_them_anew()
    {
        SetRemote("""{ "optimize_ranking_max_level": -1 }""");
        Start();
        var me = ServerHelper.UserID!;
        Host.Web.Answer = request => PathOf(request) != "/GetSR2" ? null : WebReply.Ok(request.Body!.Contains("\"zne\":0")
            ? $"[{Row("a", 9)},{Row("b", 5)},{Row("c", 2)}]"
            : $"[{Row("a", 9)},{Row(me, 5)},{Row("d", 1)}]");
        TakePaths();
        Assert.Equal([("a", 1), ("b", 2), (me, 3), ("c", 4), ("d", 5)], Fetch()!.Select(static row => (row.UserID, row.Rank)));
        Fetch();
        Assert.Equal(3, TakePaths().Count(static path => path == "/GetSR2"));
    }

    [Theory]
    [InlineData(RankZone.Global, 500, new[] { "/GetSR", "/SetUD", "/GetSR" })]
    [InlineData(RankZone.Local, 6, new[] { "/GetSR", "/SetNation", "/GetSR" })]
    [InlineData(RankZone.Global, 6, new[] { "/GetSR" })]
    public void What_the_server_lacks_is_sent_and_it_is_asked_once_more(RankZone zone, int code, string[] paths)
    {
        Start();
        Cached.SetLocation("""{"country":"Peru"}""");
        Answer("/GetSR", code == 500 ? WebReply.Refused(code) : WebReply.Ok($"#{code}"));
        TakePaths();
        Assert.Null(Fetch(zone));
        Assert.Equal(paths, TakePaths());
    }

    [Fact]
    public void Profiles_are_fetched_together_and_kept_and_their_names_are_renewed()
    {
        Start();
        Store.Users["ada"] = new() { Values = new() { [Keys2.UserName] = "Ada, \"the\"\nfirst]", [Keys2.AvatarID] = "-1" } };
        var names = new List<string>();
        TakePaths();
        ServerHelper.GetRankingUserData("ada", user => names.Add(user.UserName));
        ServerHelper.GetRankingUserData("fake001", user => names.Add(user.UserName));
        Run();
        Assert.Equal(["/GetSRUD"], TakePaths());

        Start();
        ServerHelper.GetRankingUserData("ada", user => names.Add($"{user.AvatarID} {user.UserName[..4]}"));
        Store.Users["ada"].Values[Keys2.UserName] = "Eve";
        Store.Users["ada"].MaxLevel = 9999;
        Fetch();
        ServerHelper.GetRankingUserData("ada", user => names.Add(user.UserName));
        Assert.Equal(["Ada, \"the\" first]", "Zippy Hubcap", "-1 Ada,", "Eve"], names);
    }

    [Fact]
    public void A_profile_that_never_comes_is_given_up()
    {
        Start();
        var answers = new List<RankingUserData>();
        ServerHelper.GetRankingUserData("nobody", answers.Add);
        Wait(400);
        Assert.Equal((3, new RankingUserData("nobody")), (TakePaths().Count(static path => path == "/GetSRUD"), Assert.Single(answers)));
    }
}
