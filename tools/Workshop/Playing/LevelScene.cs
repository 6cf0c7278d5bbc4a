using System;
using Engine;
using Engine.Desktop;
using Nimbril;

namespace Workshop;

/// <summary>Opens the level that the command line names, to be played or to be watched.</summary>
[Scene(Name)]
internal sealed class LevelScene : SceneBuilder
{
    private const string Name = "Workshop";

    private static bool IsWatched => Environment.GetCommandLineArgs()[1] == "watch";

    private static string Path => LevelFile.GetPath(Environment.GetCommandLineArgs()[2]);

    public static int Open(string[] options)
    {
        if (!System.IO.File.Exists(Path))
            throw new ArgumentException($"There is no level {Path}.");
        var types = new TypeCatalog(typeof(Manager).Assembly, typeof(DesktopHost).Assembly, typeof(LevelScene).Assembly);
        return new DesktopHost("Jolly Junction Workshop", DesktopOptions.Parse(options)).Run(types, Name);
    }

    public override void Build()
    {
        EntityHelper.LazyInit();
        WorkshopRules.Lay(LevelFile.Load(Path).Serialize(), LevelFile.GetNumber(Path));
        new GameObject("Table").With<Guest>();
    }

    /// <summary>Goes on to the level. To be watched, the careful player sits down there.</summary>
    private sealed class Guest : Component
    {
        private const float ThinkingTime = 0.6f;

        private readonly CarefulPlayer _player = new();
        private float _time;

        protected override void OnStarted()
        {
            if (IsWatched)
                gameObject.KeepAcrossScenes();
            Game.Current.Scenes.Load(Scenes.MainGame);
        }

        protected override void OnFrame()
        {
            _time = MainGame.Active && MainGame.Instance.Interactable ? _time + Clock.DeltaTime : 0;
            if (_time < ThinkingTime)
                return;
            var cell = _player.Choose(Board.Instance, MainGame.Instance);
            MainGame.Instance.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        }
    }
}
