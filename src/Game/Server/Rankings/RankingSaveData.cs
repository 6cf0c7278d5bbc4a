using System.Collections.Generic;
using Nimbril;

namespace Pellwright.Server;

/// <summary>The last answer for one ranking, so that its page has something to show at once.</summary>
public sealed class RankingSaveData(string filename)
{
    private List<SagaRankingResult> _tops = [];
    private List<SagaRankingResult> _arounds = [];

    public void LoadLocal()
    {
        var values = KeyValueList.Deserialize(FileHelper.LoadBinary<string>(filename));
        _tops = JsonHelper.Deserialize2(values.GetString(Keys.Tops), SagaRankingResult.Deserialize);
        _arounds = JsonHelper.Deserialize2(values.GetString(Keys.Arounds), SagaRankingResult.Deserialize);
    }

    public void Update(List<SagaRankingResult>? tops, List<SagaRankingResult>? arounds)
    {
        (_tops, _arounds) = ([.. tops ?? []], [.. arounds ?? []]);
        var values = new Dictionary();
        Add(Keys.Tops, _tops);
        Add(Keys.Arounds, _arounds);
        FileHelper.SaveBinary(values.Serialize(), filename);

        void Add(string key, List<SagaRankingResult> rows)
        {
            if (rows.Count > 0)
                values.Add(key, JsonHelper.Serialize(rows, static row => row.Serialize()));
        }
    }

    /// <summary>New lists of the same rows.</summary>
    public void GetCopy(out List<SagaRankingResult> tops, out List<SagaRankingResult> arounds)
        => (tops, arounds) = ([.. _tops], [.. _arounds]);

    public void Clear()
    {
        (_tops, _arounds) = ([], []);
        FileHelper.DeleteFile(filename);
    }

    public static class Keys
    {
        public const string Tops = "tops";
        public const string Arounds = "arounds";
    }
}
