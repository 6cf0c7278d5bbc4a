using System;

namespace Nimbril;

/// <summary>The best score of every level.</summary>
public sealed class ScoreController(string keyPrefix, int levelsPerGroup) : LevelPacksController(keyPrefix, levelsPerGroup)
{
    public int GetScore(int level) => Get(level);

    public void SetScore(int level, int score) => Set(level, score);

    protected override string Serialize(ReadOnlySpan<int> values) => JsonHelper.Serialize(values.ToArray());

    protected override int[] Deserialize(string text) => JsonHelper.ToArray(text, static item => item.ToInt());
}
