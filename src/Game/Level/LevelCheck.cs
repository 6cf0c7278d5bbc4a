using System;
using Engine;

namespace Nimbril;

/// <summary>Names every level that no board can be built of.</summary>
internal sealed class LevelCheck : ICheck
{
    public void Run()
    {
        foreach (var file in Game.Current.Host.Assets.List(LevelData.Folder))
        {
            if (file.EndsWith(".txt", StringComparison.Ordinal))
                LevelData.Load(file[(LevelData.Folder.Length + 1)..^4], LevelType.Saga, 1);
        }
    }
}
