using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>One place in the ranking of a level. Both ids are -1 for the player.</summary>
public readonly record struct OtherScore(int idName, int idAvatar, int score)
{
    public bool IsPlayer => idName == -1 && idAvatar == -1;
}

/// <summary>
/// The best three of a level: made-up players with the scores of its stars, and the player once he has beaten one of them.
/// Each board is kept, so that the same people are there at the next visit.
/// </summary>
internal static class LevelRankingBoard
{
    public const int Size = 3;

    /// <summary>With the player's best score, the best first.</summary>
    public static OtherScore[] Get(int level)
    {
        if (!Preferences.Has(Configs.KEY_GEN_LEVEL1_DATA_SCORE))
        {
            Preferences.Set(Configs.KEY_GEN_LEVEL1_DATA_SCORE, 0);
            Keep(1, Create(1, firstId: 1));
        }
        var board = Preferences.Has(KeyOf(level)) ? Parse(Preferences.GetText(KeyOf(level)))
            : Create(level, Chance.Effects.Range(0, SpriteFactory.GetLengthAvatar()));
        Keep(level, board);
        return board;
    }

    private static string KeyOf(int level) => string.Format(Configs.FORMAT_KEY_GROUP_USER_RANKING, level);

    private static OtherScore[] Create(int level, int firstId) => [.. LevelHelper.GetScores(level).Select((score, place) =>
    {
        var id = (firstId + place) % SpriteFactory.GetLengthAvatar();
        return new OtherScore(id, id, Round(score));
    })];

    private static int Round(int score) => score / 10 * 10;

    private static void Keep(int level, OtherScore[] board)
    {
        Insert(board, GamePrefs.GetScores(level));
        var entries = board.Select(static (entry, place) => $"{KeyOfPlace(place)}{entry.idName}_{entry.idAvatar}_{entry.score}");
        Preferences.Set(KeyOf(level), $"[{string.Join(',', entries)}]");
    }

    private static string KeyOfPlace(int place) => $"{(char)('a' + place)}:";

    /// <summary>What can't be read counts as 0.</summary>
    private static OtherScore[] Parse(string text)
    {
        var entries = text.Trim('[', ']').Split(',');
        return [.. Enumerable.Range(0, Size).Select(KeyOfPlace).Select(key =>
        {
            var entry = Array.Find(entries, entry => entry.StartsWith(key, StringComparison.Ordinal))?[key.Length..];
            JsonHelper.Split(entry, '_', out int idName, out int idAvatar, out int score);
            return new OtherScore(idName, idAvatar, score);
        })];
    }

    /// <summary>The player goes above all who have no more than he has.</summary>
    private static void Insert(OtherScore[] board, int score)
    {
        if (board[0].IsPlayer)
        {
            board[0] = board[0] with { score = Math.Max(board[0].score, score) };
            return;
        }
        var old = Array.FindLastIndex(board, static entry => entry.IsPlayer);
        for (var i = Math.Max(old, 0); i < board.Length; i++)
            board[i] = board[i] with { score = Round(board[i].score) };
        if (score < 1 || (old >= 0 && board[old].score >= score))
            return;
        var last = old >= 0 ? old : board.Length - 1;
        var place = Array.FindIndex(board, 0, last + 1, entry => entry.score <= score);
        if (place < 0)
            return;
        Array.Copy(board, place, board, place + 1, last - place);
        board[place] = new OtherScore(-1, -1, score);
    }
}
