/*
 * Reports level and mini game starts and ends, retries, purchases made during play, and tutorial
 * steps. Facts come from the caller, and some methods add the player's state from GamePrefs.
 * Depending on the method, an event goes to the analytics service, the attribution service and the
 * game server in turn. The server part starts at ServerEvent, is filled by chained calls and must
 * end in Send before another event starts, because all events share one dictionary. While the
 * server switch is off, ServerEvent is null and the arguments of the chain are not even evaluated.
 */
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>Levels, mini games and tutorials.</content>
public static partial class AnalyticsManager
{
    public static void LogPlayLevel(LevelType levelType, int level, int sublevel, int addStartMoves)
    {
        // The arms are tried in order. Below the mode's highest level the number alone makes the
        // name; from that level on the sublevel is appended. If Rush had a maximum of 50, level 49
        // would give "PlayRush_49", and level 50 with sublevel 3 "PlayRush_50_3". BrainOut never
        // gets the sublevel. A type for which GetMaxLevel returns 0 gets it from level 0 up.
        LogToService(levelType switch
        {
            LevelType.Saga => $"PlayLevel_{level}",
            _ when levelType == LevelType.BrainOut || level < levelType.GetMaxLevel() => $"Play{levelType.GetLogEventName()}_{level}",
            _ => $"Play{levelType.GetLogEventName()}_{level}_{sublevel}",
        });
        if (AttributionLogEventEnabled)
        {
            if (levelType == LevelType.Saga)
                AttributionHelper.LogPlayLevel(level);
            else
                AttributionHelper.LogPlayMode(levelType.ToString(), level, GamePrefs.MaxLevel);
        }
        ServerEvent?.AddResources().AddLevelInfo(levelType, level, sublevel, addLoseCount: false)
            .AddParam(Keys.AddStartMoves, addStartMoves).Send("PlayLevel");
    }

    public static void LogEndLevel(EndLevelData data)
    {
        if (AttributionLogEventEnabled)
            AttributeEndLevel(data);
        // AddParam has no overload for enums, hence the casts to int. It leaves out 0 and false,
        // so whoever reads the event must take a missing key as 0, even for EndType or LevelType.
        // MaxLevel and the lose count come from the data, as they were when the player came to the
        // level, not from GamePrefs as it is now.
        ServerEvent?.AddParam(Keys.EndType, (int)data.EndType).AddParam(Keys.LevelType, (int)data.LeveType)
            .AddParam(Keys.Level, data.Level).AddParam(Keys.Sublevel, data.Sublevel)
            .AddParam(Keys.Variant, data.Variant).AddParam(Keys.Version, data.Version)
            .AddParam(Keys.MaxLevel, data.MaxLevel).AddParam(Keys.LoseCount, data.MaxLevelLoseCount)
            .AddParam(Keys.NextCar, data.HasNextCar).AddParam(Keys.Add3Moves, data.HasAddMoves)
            .AddParam(Keys.DoubleMana, data.HasDoubleMana)
            .AddParam(Keys.StartMoves, data.StartMoves).AddParam(Keys.ExtraMoves, data.ExtraMoves).AddParam(Keys.UsedMoves, data.UsedMoves)
            .AddParam(Keys.MergedRainbowBuses, data.MergedRainbowBuses).AddParam(Keys.GarageRainbowBuses, data.GarageRainbowBuses)
            .AddParam(Keys.GarageTowTrucks, data.GarageTowTrucks).AddParam(Keys.GaragePoliceCars, data.GaragePoliceCars)
            .AddParam(Keys.UsedRainbowBuses, data.UsedRainbowBuses).AddParam(Keys.UsedTowTrucks, data.UsedTowTrucks)
            .AddParam(Keys.UsedPoliceCars, data.UsedPoliceCars).AddParam(Keys.UsedChangeCars, data.UsedChangeCars)
            .AddParam(Keys.AddStartMoves, data.AddStartMoves).AddParam(Keys.WatchedVideo, data.WatchedVideo)
            .AddParam(Keys.BuyMoreMoves, data.BuyMoreMoves).AddParam(Keys.PlayTime, data.PlayTime)
            .AddParam(Keys.Scores, data.Scores).AddParam(Keys.UsedCoins, data.UsedCoins).Send("EndLevel");
    }

    private static void AttributeEndLevel(EndLevelData data)
    {
        // The order of the cases matters: the second takes whatever Saga end is not a win, and the
        // third is reached only by other modes. Every end but Win counts as a loss, with the name
        // of the EndType as its reason.
        switch (data.LeveType, data.EndType)
        {
            case (LevelType.Saga, EndType.Win): AttributionHelper.LogWinLevel(data.Level, data.Scores); break;
            case (LevelType.Saga, _): AttributionHelper.LogLoseLevel(data.Level, $"{data.EndType}"); break;
            case (_, EndType.Win): AttributionHelper.LogWinMode($"{data.LeveType}", data.Level, GamePrefs.MaxLevel); break;
            default: AttributionHelper.LogLoseMode($"{data.LeveType}", data.Level, $"{data.EndType}", GamePrefs.MaxLevel); break;
        }
    }

    public static void LogRetry(LevelType levelType, int level, int sublevel)
        => ServerEvent?.AddLevelInfo(levelType, level, sublevel, addLoseCount: true).Send("Retry");

    /// <param name="coins">What they cost.</param>
    public static void LogBuyMoreMoves(int coins)
        => ServerEvent?.Always(Keys.Coins, coins).AddLevelInfo(addLoseCount: true).Send("BuyMoreMoves");

    /// <summary>
    /// Remaining is read from GamePrefs during the call, so it includes the used item unless the
    /// caller has already taken it off. A remaining count of 0 is still sent.
    /// </summary>
    public static void LogUseBeginItem(BeginItemType beginItemType)
        => ServerEvent?.Always(Keys.BeginItemType, beginItemType).Always(Keys.Remaining, GamePrefs.GetBeginItemCount(beginItemType))
            .AddLevelInfo(addLoseCount: true).Send("UseBeginItem");

    public static void LogPlayMiniGame(MiniGameType miniGameType, int level)
    {
        if (AttributionLogEventEnabled)
            AttributionHelper.LogPlayMiniGame($"{miniGameType}", level, GamePrefs.MaxLevel);
        ServerEvent?.Always(Keys.Type, miniGameType).Always(Keys.Level, level).AddMaxLevel().Send("PlayMiniGame");
    }

    public static void LogEndMiniGame(MiniGameType miniGameType, int level, EndType endType, IEnumerable<ItemData>? rewards = null)
    {
        if (AttributionLogEventEnabled)
        {
            if (endType == EndType.Win)
                AttributionHelper.LogWinMiniGame($"{miniGameType}", level, GamePrefs.MaxLevel);
            else
                AttributionHelper.LogLoseMiniGame($"{miniGameType}", level, $"{endType}", GamePrefs.MaxLevel);
        }
        // The dictionary is fetched once and kept, because reading ServerEvent again would empty
        // it, and the rewards are added only for some ends.
        if (ServerEvent is not { } dict)
            return;
        dict.Always(Keys.Type, miniGameType).Always(Keys.Level, level).Always(Keys.EndType, endType);
        if (endType == EndType.Win)
        {
            // Builds a JSON object by hand: tripled braces write one literal brace around the
            // inserted text. Two items might give {"Coins":50,"Jokers":1}. A win with null rewards
            // sends {}, while any other end has no Rewards key at all.
            var counts = (rewards ?? []).Select(static item => $"\"{item.itemType}\":{item.number}");
            dict.Always(Keys.Rewards, new JsonText($"{{{string.Join(',', counts)}}}"));
        }
        dict.Send("EndMiniGame");
    }

    /// <summary>Tutorials call <see cref="AnalyticsParams"/>, which takes the times.</summary>
    public static void LogTutorial(int level, string tutorialType, float deltaTime, bool finish)
        => ServerEvent?.Always(Keys.Level, level).Always(Keys.Type, tutorialType).Always(Keys.DeltaTime, deltaTime.ToString2())
            .AddParam(Keys.Finish, finish).Send("Tutorial");
}
