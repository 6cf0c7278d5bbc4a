using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Builds the board of every level, and of each of its easier variants.</summary>
internal sealed class LevelCheck : ICheck
{
    public void Run()
    {
        foreach (var path in GetPaths())
        {
            var variants = LevelData.Load(path, LevelType.Saga, 1)?.VariantDatas.Count;
            for (var variant = 0; variant <= variants; variant++)
                Build(path, variant);
        }
    }

    /// <summary>Of the levels of all kinds.</summary>
    public static IEnumerable<string> GetPaths() => Game.Current.Host.Assets.List(LevelData.Folder)
        .Where(static file => file.EndsWith(".txt", StringComparison.Ordinal))
        .Select(static file => file[(LevelData.Folder.Length + 1)..^4]);

    private static void Build(string path, int variant)
    {
        var game = Game.Current;
        game.Scenes.Load(Scenes.MainGame);
        // The scene changes at the end of a frame, and its own level would begin in the next one.
        game.Frame(0);
        MainGame.Instance.Begin(new Rules(MainGame.Instance, path, variant));
        foreach (var root in game.Scenes.Active.Roots.ToArray())
            root.Destroy();
        game.Frame(0);
    }

    private sealed class Rules(MainGame mainGame, string path, int variant) : GameController(mainGame)
    {
        public override LevelData? LoadLevelData() => LevelData.Load(path, LevelType.Saga, 1);

        public override int GetVariant(LevelData levelData) => variant;

        public override void ShowLoadFailed() => Log.Error($"The board of {path}, variant {variant}, can't be built.");
    }
}
