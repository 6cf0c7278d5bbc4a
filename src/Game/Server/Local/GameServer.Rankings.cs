/*
 * Ranks stored users and computed rivals by level and stars, anew for each request. Place stores
 * the standing that a request brings, Rank builds and sorts the full list, and the two ranking
 * answers cut their rows out of it with Around. GetValuesOfUsers serves the values of users and
 * rivals alike by ID.
 */
using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using System.Text.Json;
using Nimbril;
using static Pellwright.Server.PellwrightServer;

namespace Pellwright.Server.Local;

/// <content>The ranking by levels and stars, among computer players.</content>
internal sealed partial class GameServer
{
    private static readonly ImmutableArray<string> _profileKeys =
    [
        Keys2.UserName, Keys2.UserNameType, Keys2.AvatarID, Keys2.AvatarBorderID, Keys2.PreviewAvatarBorderID, Keys2.FacebookID,
        Keys2.SubscriptionSubscribed,
    ];

    private string GetValuesOfUsers(JsonElement request, List<string> keys)
    {
        var rivals = Rival.All.ToDictionary(static rival => rival.ID);
        // IDs that belong to neither a user nor a rival are left out of the answer rather than
        // refused.
        var known = Texts(request, ParamKeys.UserIDs).Where(id => store.Users.ContainsKey(id) || rivals.ContainsKey(id));
        // The values are copied because the ID is added to them; without the copy it would end up
        // among the user's stored values.
        return List(known, id => JsonHelper.Join(
            new Dictionary<string, string>(store.Users.GetValueOrDefault(id)?.Values ?? rivals[id].Values) { [ParamKeys.ID] = id },
            [ParamKeys.ID, .. keys]));
    }

    /// <summary>
    /// Overwrites the last standing, even with a lower one, and brings back a user who had left the
    /// ranking.
    /// </summary>
    private void Place(JsonElement request)
    {
        var user = UserOf(request);
        (user.MaxLevel, user.Stars, user.IsUnranked) = (request.GetInt(ParamKeys.MaxLevel), request.GetInt(ParamKeys.Stars), false);
    }

    /// <summary>The rows around the user leave out those that the top has.</summary>
    private string GetRanking(JsonElement request)
    {
        var rows = Rank(request);
        var top = request.GetInt(ParamKeys.Top);
        return JsonHelper.Join(TopRowsKey, new JsonText(List(rows.Take(top), Describe)),
            AroundRowsKey, new JsonText(List(Around(rows, request).Where(row => row.Rank > top), Describe)));
    }

    /// <summary>There is one group.</summary>
    private string GetGroupedRanking(JsonElement request) => List(Around(Rank(request), request), Describe);

    /// <summary>
    /// The window has the user near its middle and is pushed back at the end of the list. With 40
    /// rows and a count of 7, index 20 gives ranks 18 to 24 and index 38 gives 34 to 40. Near the
    /// top the start is negative, which skips nothing. A user who is not in the rows gets none.
    /// </summary>
    private static IEnumerable<SagaRankingResult> Around(List<SagaRankingResult> rows, JsonElement request)
    {
        var count = request.GetInt(ParamKeys.Around);
        var index = rows.FindIndex(row => row.UserID == request.GetString(ParamKeys.UserID));
        return index < 0 ? [] : rows.Skip(Math.Min(index - count / 2, rows.Count - count)).Take(count);
    }

    /// <summary>
    /// The rivals set out on the day on which the user came. No country counts as one too, as the game knows none without a location
    /// service.
    /// </summary>
    private List<SagaRankingResult> Rank(JsonElement request)
    {
        var asker = UserOf(request);
        var isGlobal = (RankZone)request.GetInt(ParamKeys.Zone) == RankZone.Global;
        var users
            = store.Users.Where(user => !user.Value.IsUnranked && !IsRemoved(user.Key) && (isGlobal || user.Value.Country == asker.Country))
            .Select(static user => StandingOf(user.Key, user.Value));
        var (time, lastLevel) = (getTime() - asker.Created, getLastLevel());
        var rivals = Rival.All.Where(rival => isGlobal || rival.IsNeighbour).Select(rival => rival.StandingAfter(time, lastLevel));
        // Levels decide and stars only break ties. The sort is stable, so a user stands before a
        // rival with equal numbers, and equal rows still get different ranks.
        var rows = users.Concat(rivals).OrderByDescending(static row => (row.MaxLevel, row.TotalStars)).ToList();
        for (var i = 0; i < rows.Count; i++)
            rows[i].Rank = i + 1;
        return rows;
    }

    /// <summary>The saved game counts too: the game posts a standing only after a win.</summary>
    private static SagaRankingResult StandingOf(string userID, StoredUser user) => new(userID, 0,
        Math.Max(user.MaxLevel, user.Values.GetValueOrDefault(Keys2.MaxLevel).ToInt(1)),
        Math.Max(user.Stars, user.Values.GetValueOrDefault(Keys2.TotalStars).ToInt()));

    private static string Describe(SagaRankingResult row) => JsonHelper.Join(ParamKeys.ID, row.UserID, ParamKeys.Rank, row.Rank,
        SagaRankingResult.MaxLevelKey, row.MaxLevel, SagaRankingResult.StarsKey, row.TotalStars);
}
