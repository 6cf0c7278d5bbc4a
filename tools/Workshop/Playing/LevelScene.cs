using System;
using Engine;
using Engine.Desktop;
using Nimbril;

namespace Workshop;

/// <summary>Opens levels in a window, to be played or to be watched.</summary>
[Scene(Name)]
internal sealed class LevelScene : SceneBuilder
{
    /// <summary>Goes on to the next of the levels.</summary>
    public const Key NextKey = Key.Tab;

    private const string Name = "Workshop";

    // A process has one window, and what it shows is settled before there is a game to hold it.
    private static string[] _levels = [];
    private static bool _isWatched;

    public static int Open(string[] levels, bool isWatched, string[] options)
    {
        if (Array.Find(levels, static level => !System.IO.File.Exists(LevelFile.GetPath(level))) is { } missing)
            throw new FormatException($"There is no level {missing}.");
        (_levels, _isWatched) = (levels, isWatched);
        var types = new TypeCatalog(typeof(Manager).Assembly, typeof(DesktopHost).Assembly, typeof(LevelScene).Assembly);
        return new DesktopHost("Jolly Junction Workshop", DesktopOptions.Parse(options)).Run(types, Name);
    }

    public override void Build()
    {
        new GameObject("Table").With<Guest>();
    }

    /// <summary>Lays the levels on the table. To be watched, the careful player sits down there.</summary>
    private sealed class Guest : Component
    {
        private const float ThinkingTime = 0.6f;

        private readonly CarefulPlayer _player = new();
        private float _time;
        private int _next;

        protected override void OnStarted()
        {
            gameObject.KeepAcrossScenes();
            LayNext();
        }

        private void LayNext()
        {
            var level = _levels[_next++ % _levels.Length];
            WorkshopRules.Lay(LevelFile.Load(LevelFile.GetPath(level)).Serialize(), LevelFile.GetNumber(level));
            Game.Current.Scenes.Load(Scenes.MainGame);
        }

        protected override void OnFrame()
        {
            if (Input.IsPressed(NextKey))
                LayNext();
            _time = _isWatched && MainGame.Active && MainGame.Instance.Interactable ? _time + Clock.DeltaTime : 0;
            if (_time < ThinkingTime)
                return;
            var cell = _player.Choose(Board.Instance, MainGame.Instance);
            MainGame.Instance.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        }
    }
}
