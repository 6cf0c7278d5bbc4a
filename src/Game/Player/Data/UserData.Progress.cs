using System;

namespace Nimbril;

/// <content>How far the player has come, with the stars and the best score of every level.</content>
public static partial class UserData
{
    private const int LevelsPerPack = 100;

    public static int MaxLevel { get => Math.Max(1, _progress.Value.MaxLevel.Value); set => _progress.Value.MaxLevel.Value = value; }
    public static int CurrentLevel
    {
        get => Math.Max(1, _progress.Value.CurrentLevel.Value);
        set => _progress.Value.CurrentLevel.Value = value;
    }

    public static int CountWinLevel { get => _progress.Value.CountWinLevel.Value; set => _progress.Value.CountWinLevel.Value = value; }
    public static int MiniGameMaxLevel
    {
        get => _progress.Value.MiniGameMaxLevel.Value;
        set => _progress.Value.MiniGameMaxLevel.Value = value;
    }

    /// <summary>0 to 3; -1 for a level without a result.</summary>
    public static int GetStar(int level) => _progress.Value.Stars.GetStar(level);
    public static void SetStar(int level, int star) => _progress.Value.Stars.SetStar(level, star);
    public static int TotalStars => _progress.Value.Stars.TotalStars;

    public static int GetScores(int level) => _score.Value.Scores.GetScore(level);
    public static void SetScores(int level, int scores) => _score.Value.Scores.SetScore(level, scores);
}
