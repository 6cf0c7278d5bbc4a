using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Names the levels that are missing. The map would skip one, and nobody would get past one of an event.</summary>
internal sealed class MissingLevelCheck : ICheck
{
    public void Run()
    {
        Check(LevelConfig.MaxLevel, AppController.GetSagaDefaultPath);
        Check(RushConfig.MaxLevel, static level => string.Format(LevelData.RushLevelFormat, level, 1));
        Check(AdventureConfig.MaxLevel, static level => string.Format(LevelData.AdventureLevelFormat, level, 1));
    }

    private static void Check(int count, Func<int, string> getPath)
    {
        foreach (var path in Enumerable.Range(1, count).Select(getPath).Where(static path => !LevelData.Exists(path)))
            Log.Error($"The level {path} is missing.");
    }
}
