using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Nimbril;
using Pellwright.Server;
using Pellwright.Server.Local;
using Xunit;
using LinkType = Pellwright.Server.LinkType;

namespace Game.Tests.Server;

/// <summary>Every operation over real HTTP, against the stand-in's own handler and against servers that misbehave.</summary>
public sealed class ClientTests : Player.PlayerTest
{
    private const string Week = "week-158";

    private static PellwrightServer Client => PellwrightServer.Instance;

    private static ServerStore CreateStore() => new()
    {
        Users = new()
        {
            ["u"] = new()
            {
                Created = new DateTime(2027, 1, 6),
                Commands = [new("c1", "21_[a2:\"}\"]", "Hi", "Two\nlines")],
                Mails = [new("m1", "Hello", "Text", new DateTime(2027, 1, 2, 3, 4, 5))],
            },
        },
        Devices = new() { ["d"] = new() { UserIDs = ["old", "u"] } },
        FreeGifts = [new("FREE", "T", "M", "0_5", "2_9")],
        Gifts = [new("G") { Rewards = "0_9", Limit = 2, State = GiftState.Active }],
    };

    /// <summary>In an order in which each finds what the ones before have stored. Bodies are written with ' for ".</summary>
    private static Operation[] Operations(string url) =>
    [
        new(o => Client.LoginWithDevice(new DeviceInfo("d", "Linux"), o.Got), "/LogDEV2 {'did':'d','plf':'Linux','lan':'English'}", "u"),
        new(o => Client.LoginWithUserID("u", o.Got), "/LogUID {'uid':'u'}", "u"),
        new(o => Client.Link("u", LinkType.GooglePlay, "g", o.Done), "/Link {'uid':'u','typ':2,'lid':'g'}"),
        new(o => Client.LoginWithLinkID(LinkType.GooglePlay, "g", o.Got), "/LogLID {'typ':2,'lid':'g'}", "u"),
        new(o => Client.GetLinks("u", o.Got), "/GetAllLinks {'uid':'u'}", "[GooglePlay, g]"),
        new(o => Client.Unlink("u", LinkType.GooglePlay, "g", o.Done), "/Unlink {'uid':'u','typ':2,'lid':'g'}"),
        new(o => Client.SetDeviceValues("d", new() { ["m"] = "PC" }, o.Done), "/SetDevInfo {'did':'d','kvs':{'m':'PC'}}"),
        new(o => Client.GetDeviceValues("d", o.Got), "/GetDevInfo {'did':'d','keys':[]}", "[m, PC]", TimeOut: 30),
        new(o => Client.GetUserIDs("d", o.Got), "/GetUIDs {'did':'d'}", "old u"),
        new(o => Client.GetUserIDs(url, "d", o.Got), "/x/GetUIDs {'did':'d'}", "old u"),
        new(o => Client.UpdateCountry("u", "Peru", o.Done), "/SetNation {'uid':'u','nation':'Peru'}"),

        new(o => Client.SetValue("u", "a2", "{\"é\"}\\", o.Done), @"/SetUD {'uid':'u','key':'a2','val':'{\'é\'}\\'}"),
        new(o => Client.SetValue(url, "u", "r", "[a:1]", o.Done), "/x/SetUD {'uid':'u','key':'r','val':'[a:1]'}"),
        new(o => Client.SetValues("u", new() { ["f"] = "1", ["no"] = "2" }, ["x", "f"], o.Done), "/SetUDs2 {'uid':'u','kvs':{'f':'1'}}"),
        new(o => Client.SetValues("u", new() { ["h"] = "#4" }, o.Done), "/SetUDs2 {'uid':'u','kvs':{'h':'#4'}}"),
        new(o => Client.GetValue("u", "a2", o.Got), "/GetUD {'uid':'u','key':'a2'}", "{\"é\"}\\"),
        new(o => Client.GetValue(url, "u", "h", o.Got), "/x/GetUD {'uid':'u','key':'h'}", "#4"),
        new(o => Client.GetBool("u", "f", o.Got), "/GetUD {'uid':'u','key':'f'}", "True"),
        new(o => Client.GetString("u", "missing", o.Got, "none"), "/GetUD {'uid':'u','key':'missing'}", "none"),
        new(o => Client.GetValues("u", "[\"r\"]", o.Got), "/GetUDs {'uid':'u','keys':['r']}", "[r, [a:1]]"),
        new(o => Client.GetValues("u", ["f", "no"], o.Got), "/GetUDs {'uid':'u','keys':['f','no']}", "[f, 1]"),
        new(o => Client.GetValues(["u", "nobody"], "a2", o.Got), "/GetValues {'uids':['u','nobody'],'key':'a2'}", "[u, {\"é\"}\\]"),
        new(o => Client.GetValuesByKey("[\"u\"]", "f", o.Got), "/GetValues {'uids':['u'],'key':'f'}", "[u, 1]"),
        new(o => Client.GetRankingUserDatas(["fake001", "u"], (users, error) => o.Got(users?.ConvertAll(user => user.UserName), error)),
            "/GetSRUD {'uids':['fake001','u']}", "Zippy Hubcap {\"é\"}\\", TimeOut: 15),
        new(o => Client.DeleteKey("u", "a2", o.Done), "/DelKey {'uid':'u','key':'a2'}"),
        new(o => Client.DeleteKeys("u", ["f", "h"], o.Done), "/DelKeys {'uid':'u','keys':['f','h']}"),
        new(o => Client.GetValues("u", o.Got), "/GetUDs {'uid':'u','keys':[]}", "[r, [a:1]]"),
        new(o => Client.DeleteAllKeys("u", o.Done), "/Reset {'uid':'u'}"),
        new(o => Client.GetValuesFromURL(url, "u", o.Got), "/x/GetUDs {'uid':'u','keys':[]}"),

        new(o => Client.UpdateSagaRanking("u", 999, 7, o.Done), "/UpdateSR {'uid':'u','mlv':999,'sta':7}"),
        new(o => Client.GetSagaRanking("u", RankZone.Global, 1, 2,
                (tops, arounds, error) => o.Got(tops is null ? null : $"{tops.FirstOrDefault()} {arounds?.FirstOrDefault()?.Rank}", error)),
            "/GetSR {'uid':'u','zne':0,'top':1,'ard':2}", "[id:u,rank:1,p2:999,p4:7] 2", TimeOut: 15),
        new(o => Client.GetSagaRanking2("u", RankZone.Local, 1, 2, (tops, _, error) => o.Got(tops, error)),
            "/GetSR2 {'uid':'u','zne':1,'ard':1,'gmx':2}", "[id:u,rank:1,p2:999,p4:7]", TimeOut: 15),
        new(o => Client.RemoveSagaRanking("u", o.Done), "/RemoveSR {'uid':'u'}"),
        new(o => Client.PostEvent("{\"eid\":\"A\"}", o.Done), "/events/PostEvent3 {'eid':'A'}"),
        new(o => Client.RepostEvent("{\"eid\":\"B\"}", o.Done), "/events/RePostEvent3 {'eid':'B'}"),

        new(o => Client.FindTournament(new("u", 80), (found, error) => o.Got((found?.ID, found?.Type, found?.Capacity), error)),
            "/FindTournament {'uid':'u','plf':11,'ver':'0.1.0','mlv':80}", $"({Week}, MedalRace, 0)"),
        new(o => Client.GetTournament(Week, (found, error) => o.Got((found?.JoinPoints, found?.Capacity), error)),
            $"/GetTournament {{'tid':'{Week}'}}", "(5, 30)"),
        new(o => Client.JoinTournament(new(Week, "u", 80, 90, 4), (table, error) => o.Got((table?.MaxPoints, table?.UserCount), error)),
            $"/JoinTournament {{'tid':'{Week}','uid':'u','plf':11,'mlv':80,'rp':90,'iap':4}}", "(90, 30)"),
        new(o => Client.UpdateTournamentRanking(Week, "u", 95, o.Done), $"/UpdateTR {{'tab':'{Week}','uid':'u','rp':95}}"),
        new(o => Client.GetTournamentRankings(Week,
            (rows, error) => o.Got(rows?.Take(1).Select(row => (row.UserID, row.Rank, row.RankingPoints)), error)),
            $"/GetTR {{'tab':'{Week}'}}", "(u, 1, 95)", TimeOut: 10),

        new(o => Client.GetCommands("u", o.Got), "/GetCMDs {'uid':'u'}", $"{CreateStore().Users["u"].Commands[0]}"),
        new(o => Client.SetCommandExecuted("c1", o.Done), "/SetCmdExec {'cid':'c1'}"),
        new(o => Client.GetFreeGifts(o.Got), "/GetFreeGifts ", $"{CreateStore().FreeGifts[0]}"),
        new(o => Client.RedeemGift("G", o.Done), "/RedeemGift {'giftCode':'G'}"),
        new(o => Client.GetGift("G", o.Got), "/GetGift {'giftCode':'G'}", $"{CreateStore().Gifts[0] with { Redeemed = 1 }}"),
        new(o => Client.SetMailState("m1", MailState.Opened, o.Done), "/SetMailState {'mid':'m1','state':4}"),
        new(o => Client.GetMails("u", o.Got), "/GetMails {'uid':'u'}",
            $"{CreateStore().Users["u"].Mails[0] with { State = MailState.Opened }}"),
        new(o => Client.ShareLink("u", "l", o.Done), "/ShareLink {'uid':'u','link':'l'}"),
        new(o => Client.SendReceivedLink("l", "d", "ad", o.Done), "/PlayFromLink {'link':'l','did':'d','aid':'ad'}"),
        new(o => Client.GetReceivedLinkCount("u", o.Got), "/RefCount {'uid':'u'}", "1"),
    ];

    private LoopbackServer Listen()
    {
        var server = new LoopbackServer();
        SetRemote($$"""{ "user_data_url": "{{server.Address}}", "analytics_url": "{{server.Address}}/events" }""");
        Host.Web.Network = server;
        return server;
    }

    [Fact]
    public void Every_operation_says_and_hears_what_the_server_does()
    {
        using var server = Listen();
        var handler = new GameServer(CreateStore(), static () => new DateTime(2027, 1, 6, 12, 0, 0, DateTimeKind.Utc), static () => 300);
        server.Answer = (path, body) => handler.Answer(path[path.LastIndexOf('/')..], body) is var reply
            ? LoopbackServer.Http(reply.Status, reply.Text)
            : null;
        var operations = Operations(server.Address + "/x");
        Assert.Equal(typeof(IServer).GetMethods().Count(static method => !method.IsSpecialName), operations.Length);
        foreach (var operation in operations)
        {
            operation.Call(operation);
            Assert.True(server.WaitForReply());
            Step();
            Assert.Equal("POST " + operation.Request.Replace('\'', '"'), server.Heard.Last());
            Assert.Equal((operation.Request, operation.Result, ErrorCode.None, operation.TimeOut),
                (operation.Request, operation.Answers.Single().Result, operation.Answers[0].Error,
                    Host.Web.Requests[^1].TimeOut.TotalSeconds));
        }
    }

    [Theory]
    [InlineData(200, "\"#1\"", null, ErrorCode.UserNotFound)]
    [InlineData(200, "\"#1\"\n", null, ErrorCode.UserNotFound)]
    [InlineData(200, "\uFEFF#1", null, ErrorCode.UserNotFound)]
    [InlineData(200, "#", null, ErrorCode.Unknown)]
    [InlineData(500, "Oops", null, ErrorCode.InternalServerError)]
    [InlineData(0, "", null, ErrorCode.RequestTimeout)]
    [InlineData(200, "{\"cut", 100, ErrorCode.CannotResolveDestinationHost)]
    [InlineData(200, "huge", 1 << 30, ErrorCode.CannotResolveDestinationHost)]
    [InlineData(200, "", null, ErrorCode.None)]
    [InlineData(200, "<html><style>p { color: red }</style>Log in to the hotel's network</html>", null, null)]
    [InlineData(200, "[{\"id\":[],\"typ\":{},\"mid\":\"\\ud800\",\"createdAt\":\"99/99/2027\"},7]", null, null)]
    public void Every_operation_calls_back_once_whatever_comes(int status, string body, int? length, ErrorCode? expected)
    {
        using var server = Listen();
        server.Answer = (_, _) => status == 0 ? null : LoopbackServer.Http(status, body, length);
        if (status == 0)
            server.TimeOut = TimeSpan.FromSeconds(0.3);
        var operations = Operations(server.Address);
        Array.ForEach(operations, static operation => operation.Call(operation));
        Assert.All(operations, _ => Assert.True(server.WaitForReply()));
        Host.Run(Game, 0.1);
        Assert.All(operations, operation =>
        {
            var (_, error) = Assert.Single(operation.Answers);
            Assert.Contains(error, expected is { } code ? [code] : new[] { ErrorCode.None, ErrorCode.Unknown });
        });
    }

    [Fact]
    public void A_missing_argument_is_answered_at_once_and_the_first_one_counts()
    {
        var errors = new List<int>();
        Client.Link("", LinkType.GameCenter, "", Add);
        Client.Unlink("u", LinkType.GameCenter, null, Add);
        Client.SetDeviceValues("d", [], Add);
        Client.UpdateCountry("u", "", Add);
        Client.DeleteKey("u", "", Add);
        Client.SetValues("u", new() { ["a"] = "1" }, [], Add);
        Client.GetValues([], "a2", (_, error) => Add(error));
        Client.UpdateSagaRanking("u", 1, 0, Add);
        Client.GetSagaRanking("u", RankZone.Global, 10, 0, (_, _, error) => Add(error));
        Client.JoinTournament(new("", "", 1, 1, 0), (_, error) => Add(error));
        Client.UpdateTournamentRanking("", "", 1, Add);
        Client.SendReceivedLink("", "", "", Add);
        Client.SendReceivedLink("l", "d", "", Add);
        Client.GetGift("", (_, error) => Add(error));
        Assert.Equal([51, 53, 57, 54, 55, 56, 52, 66, 66, 59, 60, 61, 62, 58], errors);
        Assert.Empty(Host.Web.Requests);

        void Add(ErrorCode error) => errors.Add((int)error);
    }

    [Fact]
    public void A_list_given_as_text_cannot_add_members()
    {
        Client.GetValues("u", "[],\"uid\":\"other\"", null);
        Assert.Equal(["uid", "keys"], JsonElement.Parse(Host.Web.Requests[0].Body!).EnumerateObject().Select(static member => member.Name));
    }

    [Fact]
    public void Nothing_is_sent_in_the_clear()
    {
        SetRemote("""{ "user_data_url": "http://players.invalid" }""");
        var login = new Operation(o => Client.LoginWithUserID("u", o.Got), "");
        login.Call(login);
        Step();
        Assert.Equal((ErrorCode.CannotResolveDestinationHost, 0), (login.Answers.Single().Error, Host.Web.Requests.Count));
    }

    [Fact]
    public void An_empty_object_ends_the_commands_but_not_a_table()
    {
        Host.Web.Answer = static _ => Engine.WebReply.Ok("""[{"cid":"a}"}, {}, {"cid":"b"}]""");
        var counts = new List<int?>();
        Client.GetCommands("u", (commands, _) => counts.Add(commands?.Count));
        Client.GetTournamentRankings("t", (rows, _) => counts.Add(rows?.Count));
        Step();
        Assert.Equal([1, 3], counts);
    }

    [Theory]
    [InlineData("[101, 102]", "101 102")]
    [InlineData("null", "")]
    public void The_users_of_a_device_may_be_numbers_with_blanks_between_them_or_null(string reply, string expected)
    {
        Host.Web.Answer = _ => Engine.WebReply.Ok(reply);
        List<string>? userIDs = null;
        Client.GetUserIDs("d", (ids, _) => userIDs = ids);
        Step();
        Assert.Equal(expected, string.Join(' ', userIDs!));
    }

    [Fact]
    public void Several_values_of_several_users_come_together()
    {
        Dictionary<string, Dictionary<string, string>>? users = null;
        Client.GetValues(["fake000", "fake001"], Keys2.UserName, Keys2.AvatarID, (values, _) => users = values);
        Step();
        Assert.Equal((2, "Zippy Hubcap", "0"), (users!.Count, users["fake001"][Keys2.UserName], users["fake001"][Keys2.AvatarID]));
    }

    private sealed record Operation(Action<Operation> Call, string Request, string Result = "", double TimeOut = 5)
    {
        public double TimeOut { get; private set; } = TimeOut;

        public List<(string Result, ErrorCode Error)> Answers { get; } = [];

        /// <summary>What changes something may take longer.</summary>
        public void Done(ErrorCode error)
        {
            TimeOut = 30;
            Got("", error);
        }

        public void Got<T>(T? value, ErrorCode error)
            => Answers.Add((value is IEnumerable items and not string ? string.Join(' ', items.Cast<object>()) : $"{value}", error));
    }
}
