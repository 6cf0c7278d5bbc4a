using System;
using Engine;
using Engine.Desktop;
using Nimbril;

namespace Workshop;

/// <summary>Goes on to the level that the command line names.</summary>
[Scene(Name)]
internal sealed class LevelScene : SceneBuilder
{
    private const string Name = "Workshop";

    public static int Open(string level, string[] options)
    {
        if (!System.IO.File.Exists(LevelFile.GetPath(level)))
            throw new ArgumentException($"There is no level {level}.");
        var types = new TypeCatalog(typeof(Manager).Assembly, typeof(DesktopHost).Assembly, typeof(LevelScene).Assembly);
        return new DesktopHost("Jolly Junction Workshop", DesktopOptions.Parse(options)).Run(types, Name);
    }

    public override void Build()
    {
        EntityHelper.LazyInit();
        WorkshopRules.Text = LevelFile.Load(LevelFile.GetPath(Environment.GetCommandLineArgs()[2])).Serialize();
        MainGame.LevelType = LevelType.None;
        new GameObject("Start").With<Starter>();
    }

    private sealed class Starter : Component
    {
        protected override void OnStarted() => Game.Current.Scenes.Load(Scenes.MainGame);
    }
}
