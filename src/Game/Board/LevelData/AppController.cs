using System;
using Engine;

namespace Nimbril;

/// <summary>Where an edition of the game finds the levels of its map.</summary>
public class AppController
{
    private static readonly PerGame<AppController> _instance = new(static () => new ReskinController());

    public static AppController Instance => _instance.Value;

    public virtual string GetSagaPath(int level) => $"{VersionConfigs.Folder}/Levels/{level}";

    public static string GetSagaDefaultPath(int level) => $"{VersionConfigs.DefaultFolder}/Levels/{level}";

    public virtual LevelData? LoadSaga(int level) => LevelData.Load(GetSagaPath(level), LevelType.Saga, level) ?? LoadSagaFallback(level);

    /// <summary>The level that all editions share; else the next one, with that one's number; beyond the last one, the last.</summary>
    public LevelData? LoadSagaFallback(int level)
    {
        var data = LevelData.Load(GetSagaDefaultPath(level), LevelType.Saga, level);
        var next = level > Configs.MAX_LEVEL ? Configs.MAX_LEVEL : Math.Max(0, level) + 1;
        for (; data is null && next <= Configs.MAX_LEVEL; next++)
        {
            data = LevelData.Load(GetSagaPath(next), LevelType.Saga, next)
                ?? LevelData.Load(GetSagaDefaultPath(next), LevelType.Saga, next);
        }
        return data;
    }
}

/// <summary>The edition of this build.</summary>
public sealed class ReskinController : AppController;
