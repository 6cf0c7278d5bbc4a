namespace Nimbril;

/// <content>Levels that are not on the map.</content>
public sealed partial class LevelData
{
    public static LevelData? LoadBrainOut(int level)
        => Load($"{VersionConfigs.BrainOutParentFolder}/BrainOut/{level}", LevelType.BrainOut, level);

    public static LevelData? LoadPlantsZombies(int level)
        => Load($"{VersionConfigs.PlantsZombiesParentFolder}/PlantsZombies/{level}", LevelType.PlantsZombies, level);

    /// <summary>A version that is missing gives way to the first.</summary>
    public static LevelData? LoadChallenge(ChallengeType challengeType, int level, int sublevel)
    {
        var data = Load(GetChallengePath(challengeType, level, sublevel), challengeType.ToLevelType(), level);
        if (data is null)
            return sublevel == 1 ? null : LoadChallenge(challengeType, level, 1);
        data.Sublevel = sublevel;
        return data;
    }

    private static string GetChallengePath(ChallengeType challengeType, int level, int sublevel)
        => challengeType == ChallengeType.Adventure
            ? $"{VersionConfigs.AdventureParentFolder}/Adventure/Level{level}/{sublevel}"
            : $"{VersionConfigs.RushParentFolder}/RewardRush/Level{level}/{sublevel}";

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
