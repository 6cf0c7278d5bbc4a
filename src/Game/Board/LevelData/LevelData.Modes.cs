namespace Nimbril;

/// <content>Levels that are not on the map.</content>
public sealed partial class LevelData
{
    // {0} is the level, {1} its version.
    public static string RushLevelFormat => VersionConfigs.RushParentFolder + "/RewardRush/Level{0}/{1}";

    public static string AdventureLevelFormat => VersionConfigs.AdventureParentFolder + "/Adventure/Level{0}/{1}";

    public static string BrainOutLevelFormat => VersionConfigs.BrainOutParentFolder + "/BrainOut/{0}";

    public static string PlantsZombiesLevelFormat => VersionConfigs.PlantsZombiesParentFolder + "/PlantsZombies/{0}";

    public static LevelData? LoadBrainOut(int level) => Load(string.Format(BrainOutLevelFormat, level), LevelType.BrainOut, level);

    public static LevelData? LoadPlantsZombies(int level)
        => Load(string.Format(PlantsZombiesLevelFormat, level), LevelType.PlantsZombies, level);

    public static string GetChallengePathFormat(ChallengeType challengeType)
        => challengeType == ChallengeType.Adventure ? AdventureLevelFormat : RushLevelFormat;

    public static LevelData? LoadChallenge(ChallengeType challengeType, int level, int sublevel)
    {
        var data = Load(GetChallengePathFormat(challengeType), level, sublevel);
        data?.LevelType = challengeType.ToLevelType();
        return data;
    }

    /// <summary>A version that is missing gives way to the first.</summary>
    public static LevelData? Load(string pathFormat, int level, int sublevel)
    {
        if (Load(string.Format(pathFormat, level, sublevel), LevelType.Saga, level) is not { } data)
            return sublevel == 1 ? null : Load(pathFormat, level, 1);
        data.Sublevel = sublevel;
        return data;
    }

    /// <summary>The saga in another difficulty, or the nearest easier one that has the level.</summary>
    public static LevelData? LoadSaga(int level, DifficultyType difficultyType)
    {
        for (var type = difficultyType; type >= DifficultyType.Normal; type--)
        {
            if (Load(GetSagaPath(level, type), LevelType.Saga, level) is { } data)
                return data;
        }
        return LoadSaga(level);
    }

    public static string GetSagaPath(int level, DifficultyType difficultyType) => difficultyType switch
    {
        DifficultyType.Normal => $"Simulation/Levels1/{level}",
        DifficultyType.Medium => $"Simulation/Levels2/{level}",
        DifficultyType.Hard => $"Simulation/Levels3/{level}",
        _ => GetSagaPath(level),
    };
}
