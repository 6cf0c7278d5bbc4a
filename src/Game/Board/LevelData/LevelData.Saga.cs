namespace Nimbril;

/// <content>The levels of the map.</content>
public sealed partial class LevelData
{
    public static string GetSagaPath(int level) => AppController.Instance.GetSagaPath(level);

    /// <summary>Where a level is missing, the next one there is, with that one's number; beyond the last one, the last.</summary>
    public static LevelData? LoadSaga(int level) => LoadRemoteSaga(level) ?? AppController.Instance.LoadSaga(level);

    /// <summary>Whether there is a text for it, sound or not.</summary>
    public static bool ExistsSaga(int level) => Exists(GetSagaPath(level)) || Exists(AppController.GetSagaDefaultPath(level));

    /// <summary>A saga level that is played again, with some more moves.</summary>
    public static LevelData? LoadMaster(int level)
    {
        if (LoadSaga(level) is not { } data)
            return null;
        (data.Level, data.Sublevel, data.HardLevel) = (MasterConfig.MaxLevel, level, false);
        data.MoveCount += MasterConfig.GetExtraMoves(GamePrefs.MasterNormalLevelCount);
        return data;
    }

    /// <summary>What one, two and three stars need, from the same text that is played; null when it names no scores.</summary>
    public static int[]? GetScores(int level)
        => LoadSaga(level) is { Score3: > 0 } data ? [data.Score1, data.Score2, data.Score3] : null;
}
