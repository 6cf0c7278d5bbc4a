using System;
using Engine;

namespace MatchThree;

internal sealed class MatchThreeCheck : ICheck
{
    public void Run()
    {
        for (var level = 1; level <= Config.TotalLevel; level++)
        {
            if (LevelData.LoadLevel(level) is null)
                Log.Error($"The level {LevelData.GetPath(level)} is missing.");
            else
                LevelData.Load(level);
        }
        if (LevelData.LoadLevel(Config.TotalLevel + 1) is not null)
            Log.Error($"The levels of Match-3 end with Config.TotalLevel, {Config.TotalLevel}: those behind it never come.");
        foreach (var difficulity in Enum.GetValues<Difficulity>())
        {
            if (LogicConfig.GetDifficultyConfig(difficulity) is not { ProbabilityDatas.Count: > 0 })
                Log.Error($"MatchThree/LogicConfig has no chances for {difficulity}.");
        }
        foreach (var sound in Enum.GetValues<SoundID>())
        {
            if (Config.GetSound(sound) is null)
                Log.Error($"The Match-3 game has no sound for {sound}.");
        }
        Config.GetAllItemPrefab();
        foreach (var type in Enum.GetValues<EffectType>()[1..])
            Config.GetEffectPrefab(type);
    }
}
