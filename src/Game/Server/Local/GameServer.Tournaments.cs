using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Nimbril;
using static Pellwright.Server.PellwrightServer;

namespace Pellwright.Server.Local;

/// <content>A medal race every week, at a table of computer players.</content>
internal sealed partial class GameServer
{
    private const int JoinPoints = 5;
    private const int TopCount = 10;
    private const int RivalsPerTable = 29;
    private const int DaysToClaim = 14;

    // Every table has the same spread of paces, in points a day: each rival is a little slower than the one before. Ten levels a
    // day earn 65 to 100 points, which is a place among the first ten; winning takes a few more.
    private const double FastestPace = 115;
    private const double PaceFactor = 0.9;

    private static string Describe(Week week) => JsonHelper.Join(
        ParamKeys.TournamentID, week.ID, ParamKeys.TournamentType, (int)TournamentType.MedalRace,
        ParamKeys.StartTime, week.Start.ToString2(), ParamKeys.EndTime, week.End.ToString2(),
        ParamKeys.RewardTime, week.End.AddDays(DaysToClaim).ToString2(), ParamKeys.JoinPoints, JoinPoints,
        ParamKeys.Top1Rewards, Prize("Coin|150,Joker|2,UnlimitedLive|120"),
        ParamKeys.Top2Rewards, Prize("Coin|100,Joker|1,UnlimitedLive|60"),
        ParamKeys.Top3Rewards, Prize("Coin|60,Clown|1,UnlimitedLive|30"),
        ParamKeys.TopRewards, Prize("Coin|30,ChangeCar|1"), ParamKeys.TopCount, TopCount,
        ParamKeys.AllRewards, Prize("Coin|20"), ParamKeys.Capacity, RivalsPerTable + 1);

    private static string Prize(string items) => ItemData.Serialize(ItemData.GetConfigs(items));

    private static Week WeekOf(string tournamentID) => Week.Parse(tournamentID) ?? throw new RefusalException(ErrorCode.TournamentNotFound);

    private string Join(JsonElement request)
    {
        _ = UserOf(request);
        var week = WeekOf(request.GetString(ParamKeys.TournamentID));
        if (getTime() > week.End)
            throw new RefusalException(ErrorCode.TournamentNotFound);
        Seat(week, request);
        var points = GetPoints(week).Select(static row => row.Value).ToList();
        return JsonHelper.Join(ParamKeys.TableID, week.ID,
            ParamKeys.MinPoints, points.Min(), ParamKeys.MaxPoints, points.Max(), ParamKeys.UserCount, points.Count);
    }

    private void SetPoints(JsonElement request)
    {
        _ = UserOf(request);
        var week = WeekOf(request.GetString(ParamKeys.TableID));
        if (getTime() <= week.End)
            Seat(week, request);
    }

    /// <summary>Points never go down, as requests may come out of order.</summary>
    private void Seat(Week week, JsonElement request)
    {
        store.Tables.TryAdd(week.ID, new StoredTable { Opened = getTime() });
        var (points, userID) = (store.Tables[week.ID].Points, request.GetString(ParamKeys.UserID));
        points[userID] = Math.Max(points.GetValueOrDefault(userID), request.GetInt(ParamKeys.RankingPoints));
    }

    private string GetTable(JsonElement request)
        => List(GetPoints(WeekOf(request.GetString(ParamKeys.TableID))).OrderByDescending(static row => row.Value).Index(),
            static row => JsonHelper.Join(ParamKeys.ID, row.Item.Key, ParamKeys.Rank, row.Index + 1,
                ParamKeys.RankingPoints, row.Item.Value));

    /// <summary>The rivals sit down with the first user, so that to come late is no handicap, and stop at the end.</summary>
    private IEnumerable<KeyValuePair<string, int>> GetPoints(Week week)
    {
        var table = Find(store.Tables, week.ID, ErrorCode.TournamentNotFound);
        var time = (getTime() < week.End ? getTime() : week.End) - table.Opened;
        return table.Points.Concat(Enumerable.Range(0, RivalsPerTable).Select(seat =>
        {
            // In steps of five, as rivals with near numbers look alike.
            var rival = Rival.All[(week.Number * RivalsPerTable + seat) * 5 % Rival.All.Length];
            var pace = FastestPace * Math.Pow(PaceFactor, seat);
            return KeyValuePair.Create(rival.ID, JoinPoints + rival.PointsAfter(time, week.Number, pace));
        }));
    }

    /// <summary>From Monday to Monday where the player is: it has the number that the remote values give a week.</summary>
    private readonly record struct Week(int Number)
    {
        private const string Prefix = "week-";
        private const int Days = 7;
        private const int LastNumber = 100000;

        public string ID => $"{Prefix}{Number}";

        public DateTime Start => LocalRemoteConfig.FirstDay.AddDays((Number - 1) * Days).ToUniversalTime();

        public DateTime End => new Week(Number + 1).Start.AddSeconds(-1);

        public static Week At(DateTime time) => new(Math.Max(0, (time.ToLocalTime() - LocalRemoteConfig.FirstDay).Days) / Days + 1);

        public static Week? Parse(string id)
            => id.StartsWith(Prefix, StringComparison.Ordinal) && id[Prefix.Length..].ToInt() is >= 1 and <= LastNumber and var number
                ? new Week(number)
                : null;
    }
}
