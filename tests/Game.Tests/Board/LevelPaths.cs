using Nimbril;

namespace Game.Tests.Board;

internal static class LevelPaths
{
    /// <summary>For the next vehicle of the kind; a kind that follows no path gets none.</summary>
    public static void AddPath(this LevelData level, EntityType kind, Nimbril.Path path)
    {
        switch (kind)
        {
            case EntityType.Train: level.TrainPath = path; break;
            case EntityType.Tram: level.TramPaths.Add(path); break;
            case EntityType.RaceCar: level.RaceCarPaths.Add(path); break;
            case EntityType.Bus: level.BusPaths.Add(path); break;
        }
    }

    /// <summary>Paths as a level's text has them, "[1_0,1_3]|[2_0,4_0]", for the kind that the goal counts.</summary>
    public static void AddPaths(this LevelData level, string paths)
    {
        foreach (var path in LevelData.DeserializePaths($"[{paths}]"))
            level.AddPath(level.TargetType.GetEntityType(), path);
    }
}
