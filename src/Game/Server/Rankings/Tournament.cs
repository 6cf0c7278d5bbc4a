using System;
using System.Collections.Generic;
using Pellwright.Server;
using static Pellwright.Server.PellwrightServer;

namespace Nimbril;

/// <summary>A race for points that the server runs: its times and its prizes.</summary>
public sealed class Tournament
{
    private const int JoinHoursBeforeEnd = 6;
    private const int RewardHoursAfterEnd = 72;

    public string ID { get; set; } = "";
    public TournamentType Type { get; set; }
    public DateTime? StartTime { get; set; }
    public DateTime? JoinTime { get; set; }
    public DateTime? EndTime { get; set; }

    /// <summary>Until then the prizes can be had.</summary>
    public DateTime? RewardTime { get; set; }

    /// <summary>With this many points the player gets a seat at a table.</summary>
    public int JoinPoints { get; set; }

    public List<ItemData> Top1Rewards { get; set; } = [];
    public List<ItemData> Top2Rewards { get; set; } = [];
    public List<ItemData> Top3Rewards { get; set; } = [];

    /// <summary>For the ranks from 4 to <see cref="TopCount"/>.</summary>
    public List<ItemData> TopRewards { get; set; } = [];

    public int TopCount { get; set; }

    /// <summary>For every other rank.</summary>
    public List<ItemData> AllRewards { get; set; } = [];

    // Only the full reply has these, and the file does not keep them.

    public int Capacity { get; set; }
    public string RequiredAppVersion { get; set; } = "";
    public string RequiredIOSAppVersion { get; set; } = "";
    public int RequiredLevel { get; set; }
    public int MaxLevel { get; set; }

    public bool Ended => TimeHelper.IsNowOver(EndTime);

    public bool Expired => TimeHelper.IsNowOver(RewardTime);

    public List<ItemData> GetRewards(int rank) => rank switch
    {
        1 => Top1Rewards,
        2 => Top2Rewards,
        3 => Top3Rewards,
        _ => rank > 3 && rank <= TopCount ? TopRewards : AllRewards,
    };

    /// <summary>From the server's JSON, with its universal times; null when that has no members.</summary>
    /// <param name="all">It is the full reply.</param>
    public static Tournament? Create(string? json, bool all)
    {
        var node = json.ToJsonNode();
        if (node.GetPropertyCount() == 0)
            return null;
        return new Tournament
        {
            ID = node.GetString(ParamKeys.TournamentID),
            Type = (TournamentType)node.GetInt(ParamKeys.TournamentType),
            StartTime = node.GetDate(ParamKeys.StartTime),
            JoinTime = node.GetDate(ParamKeys.JoinTime),
            EndTime = node.GetDate(ParamKeys.EndTime),
            RewardTime = node.GetDate(ParamKeys.RewardTime),
            JoinPoints = node.GetInt(ParamKeys.JoinPoints),
            Top1Rewards = ItemData.DeserializeList(node.GetString(ParamKeys.Top1Rewards)),
            Top2Rewards = ItemData.DeserializeList(node.GetString(ParamKeys.Top2Rewards)),
            Top3Rewards = ItemData.DeserializeList(node.GetString(ParamKeys.Top3Rewards)),
            TopRewards = ItemData.DeserializeList(node.GetString(ParamKeys.TopRewards)),
            TopCount = node.GetInt(ParamKeys.TopCount),
            AllRewards = ItemData.DeserializeList(node.GetString(ParamKeys.AllRewards)),
            Capacity = all ? node.GetInt(ParamKeys.Capacity) : 0,
            RequiredAppVersion = all ? node.GetString(ParamKeys.RequiredAppVersion) : "",
            RequiredIOSAppVersion = all ? node.GetString(ParamKeys.RequiredIOSAppVersion) : "",
            RequiredLevel = all ? node.GetInt(ParamKeys.RequiredLevel) : 0,
            MaxLevel = all ? node.GetInt(ParamKeys.MaxLevel) : 0,
        };
    }

    /// <summary>Also fills in the times that the server has left out.</summary>
    public void ConvertTimeToLocal()
    {
        StartTime = StartTime?.ToLocalTime();
        EndTime = EndTime?.ToLocalTime();
        JoinTime = JoinTime?.ToLocalTime() ?? EndTime?.AddHours(-JoinHoursBeforeEnd);
        RewardTime = RewardTime?.ToLocalTime() ?? EndTime?.AddHours(RewardHoursAfterEnd);
    }

    public string Serialize()
    {
        var values = KeyValueList.Shared;
        values.Add("a", ID);
        values.Add("b", (int)Type);
        values.CheckAdd("c", StartTime);
        values.CheckAdd("d", JoinTime);
        values.CheckAdd("e", EndTime);
        values.CheckAdd("f", RewardTime);
        values.Add("g", JoinPoints);
        values.CheckAdd("h", ItemData.Serialize(Top1Rewards));
        values.CheckAdd("i", ItemData.Serialize(Top2Rewards));
        values.CheckAdd("j", ItemData.Serialize(Top3Rewards));
        values.CheckAdd("k", ItemData.Serialize(TopRewards));
        values.Add("l", TopCount);
        values.CheckAdd("m", ItemData.Serialize(AllRewards));
        return values.Serialize();
    }

    public static Tournament Deserialize(string? text)
    {
        var values = KeyValueList.Deserialize(text);
        return new Tournament
        {
            ID = values.GetString("a"),
            Type = (TournamentType)values.GetInt("b"),
            StartTime = values.GetDateTime("c"),
            JoinTime = values.GetDateTime("d"),
            EndTime = values.GetDateTime("e"),
            RewardTime = values.GetDateTime("f"),
            JoinPoints = values.GetInt("g"),
            Top1Rewards = ItemData.DeserializeList(values.GetString("h")),
            Top2Rewards = ItemData.DeserializeList(values.GetString("i")),
            Top3Rewards = ItemData.DeserializeList(values.GetString("j")),
            TopRewards = ItemData.DeserializeList(values.GetString("k")),
            TopCount = values.GetInt("l"),
            AllRewards = ItemData.DeserializeList(values.GetString("m")),
        };
    }

    public void Save(string filename) => FileHelper.SaveBinary(Serialize(), filename);

    public static Tournament? Load(string filename)
        => FileHelper.LoadBinary<string>(filename) is { Length: > 0 } text ? Deserialize(text) : null;
}
