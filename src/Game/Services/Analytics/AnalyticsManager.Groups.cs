using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>The parameters that many events share.</content>
public static partial class AnalyticsManager
{
    /// <summary>Seconds that are left of them.</summary>
    public static int UnlimitedLives => Math.Max(0, TimeHelper.SecondsFromCurrent(GamePrefs.UnlimitedLivesEndTime));

    public static Dictionary<string, object?> AddLevelInfo(
        this Dictionary<string, object?> dict, LevelType levelType, int level, int sublevel, bool addLoseCount)
    {
        dict.TryAdd(Keys.MaxLevel, GamePrefs.MaxLevel);
        dict.Always(Keys.LevelType, levelType).Always(Keys.Level, level).AddPositive(Keys.Sublevel, sublevel);
        return levelType == LevelType.Saga && addLoseCount ? dict.AddPositive(Keys.LoseCount, LocalPrefs.GetCountLoseAtLevel(level)) : dict;
    }

    /// <summary>Of the level that is played, or was played last.</summary>
    public static Dictionary<string, object?> AddLevelInfo(this Dictionary<string, object?> dict, bool addLoseCount = false)
        => dict.AddLevelInfo(Context.LevelType, Context.Level, Context.Sublevel, addLoseCount);

    public static Dictionary<string, object?> AddResources(this Dictionary<string, object?> dict)
        => dict.AddPositive(Keys.Coins, GamePrefs.Coins).AddPositive(Keys.Lives, GamePrefs.Lives)
            .AddPositive(Keys.UnlimtedLives, UnlimitedLives).AddPositive(Keys.Tickets, GamePrefs.Tickets)
            .AddPositive(Keys.BrainOutTickets, GamePrefs.BrainOutTickets).AddBoosters();

    public static Dictionary<string, object?> AddCoinsBoosters(this Dictionary<string, object?> dict)
        => dict.AddPositive(Keys.Coins, GamePrefs.Coins).AddBoosters();

    public static Dictionary<string, object?> AddLogIAP(this Dictionary<string, object?> dict, TypeIAP package, IAPPathID[] paths)
    {
        dict.Always(Keys.Package, package.ToString()).Always(Keys.Path, GetPath(paths))
            .AddParam(Keys.PackageBuyCount, IAPExtraHelper.GetBoughtCount(package)).AddParam(Keys.BuyCount, GamePrefs.BoughtIAPCount)
            .AddParam(Keys.Coins, GamePrefs.Coins).AddParam(Keys.Lives, GamePrefs.Lives).AddParam(Keys.UnlimtedLives, UnlimitedLives)
            .AddParam(Keys.RainbowBuses, GamePrefs.Jokers).AddParam(Keys.TowTrucks, GamePrefs.Clowns)
            .AddParam(Keys.PoliceCars, GamePrefs.PoliceCars).AddParam(Keys.ChangeCars, GamePrefs.ChangeCars)
            .AddParam(Keys.MaxLevel, GamePrefs.MaxLevel).AddParam(Keys.LoseCount, GamePrefs.MaxLevelLoseCount);
        if (MainGame.Active)
        {
            dict.Always(Keys.LevelType, MainGame.LevelType).Always(Keys.Level, MainGame.Instance.Level)
                .AddParam(Keys.Sublevel, MainGame.Instance.Sublevel);
        }
        else
        {
            dict.Always(Keys.Level, GamePrefs.CurrentLevel);
        }
        return dict.AddParam(Keys.Location, Cached.Location).AddParam(Keys.Country, Cached.Country)
            .AddParam(Keys.Currency, Cached.Currency);
    }

    public static Dictionary<string, object?> AddParkingJamParams(this Dictionary<string, object?> dict, int level)
        => dict.Always(Keys.Level, level).AddParam(Keys.Tickets, GamePrefs.ParkingJamTickets)
            .AddParam(Keys.Ices, GamePrefs.ParkingJamIceBooster).AddMaxLevel().AddCoinsBoosters();

    public static Dictionary<string, object?> AddRollAndWinParams(this Dictionary<string, object?> dict)
        => dict.AddParam(Keys.Stage, GamePrefs.RollAndWinCurrentStage).AddParam(Keys.Lap, GamePrefs.RollAndWinCurrentLap)
            .AddParam(Keys.Cell, GamePrefs.RollAndWinCurrentCell).AddParam(Keys.Dices, GamePrefs.RollAndWinDices)
            .AddMaxLevel().AddCoinsBoosters();

    public static string GetPath(IAPPathID[] paths) => string.Join('-', paths);

    private static Dictionary<string, object?> AddMaxLevel(this Dictionary<string, object?> dict)
        => dict.Always(Keys.MaxLevel, GamePrefs.MaxLevel);

    private static Dictionary<string, object?> AddBoosters(this Dictionary<string, object?> dict)
        => GamePrefs.Jokers > 0 || GamePrefs.Clowns > 0 || GamePrefs.PoliceCars > 0
            ? dict.Always(Keys.Boosters, Piped(GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars))
            : dict;

    private static Dictionary<string, object?> AddPositive(this Dictionary<string, object?> dict, string key, int value)
        => dict.AddParam(key, Math.Max(0, value));
}
