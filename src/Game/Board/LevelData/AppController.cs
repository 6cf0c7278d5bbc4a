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
        => LevelData.Load(GetSagaDefaultPath(level), LevelType.Saga, level)
            ?? (level == Configs.MAX_LEVEL ? null : LoadSaga(level > Configs.MAX_LEVEL ? Configs.MAX_LEVEL : level + 1));
}

/// <summary>The edition of this build.</summary>
public sealed class ReskinController : AppController;
