using System;
using System.Collections.Generic;
using Nimbril;

namespace Pellwright.Server;

/// <summary>A row of the ranking by levels and stars.</summary>
public sealed class SagaRankingResult(string userID, int rank, int maxLevel, int totalStars)
{
    internal const string MaxLevelKey = "maxLevel";
    internal const string StarsKey = "stars";

    private const string IDKey = PellwrightServer.ParamKeys.ID;
    private const string RankKey = PellwrightServer.ParamKeys.Rank;

    public SagaRankingResult(SagaRankingResult other) : this(other.UserID, other.Rank, other.MaxLevel, other.TotalStars)
    {
    }

    public string UserID => userID;

    /// <summary>Counts from 1.</summary>
    public int Rank { get; set; } = rank;

    public int MaxLevel => maxLevel;

    public int TotalStars => totalStars;

    public bool IsCurrentUser { get; set; }

    /// <inheritdoc cref="ServerHelper.IsFakeUser"/>
    public bool IsFake => ServerHelper.IsFakeUser(UserID);

    /// <summary>1 when this row is ahead of the other, -1 when it is behind.</summary>
    public int Compare(SagaRankingResult other) => Math.Sign((MaxLevel, TotalStars).CompareTo((other.MaxLevel, other.TotalStars)));

    /// <summary>From the server's JSON.</summary>
    public static List<SagaRankingResult> CreateList(string? json) => json.ReadList(
        static row => new SagaRankingResult(row.GetString(IDKey), row.GetInt(RankKey), row.GetInt(MaxLevelKey), row.GetInt(StarsKey)));

    public string Serialize()
    {
        var values = KeyValueList.Shared;
        values.Add(IDKey, UserID);
        values.Add(RankKey, Rank);
        values.Add(Keys2.MaxLevel, MaxLevel);
        values.Add(Keys2.TotalStars, TotalStars);
        return values.Serialize();
    }

    public static SagaRankingResult Deserialize(string? text)
    {
        var values = KeyValueList.Deserialize(text);
        return new(values.GetString(IDKey), values.GetInt(RankKey), values.GetInt(Keys2.MaxLevel), values.GetInt(Keys2.TotalStars));
    }

    public override string ToString() => Serialize();
}
