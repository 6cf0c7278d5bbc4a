using Engine;

namespace Nimbril;

[Scene(Scenes.MainGame)]
internal sealed class MainGameScene : SceneBuilder
{
    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        // The likely one, so that it is on its way while the level loads.
        var backdrop = new GameObject("Backdrop").AddComponent<Backdrop>();
        (backdrop.Drawing, backdrop.Skin) = UIFactory.GetMainGameBackground(GamePrefs.CurrentLevel);
        var board = BuildBoard();
        var hud = GameObject.CreateRect("Controls").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();
        new GameObject("MainGame").With<MainGame>(game => LevelControls.Build(hud, game))
            .With<MainGameStarter>(starter => starter.Backdrop = backdrop).With<KeyListener>();
        new GameObject(nameof(BestMove)).With<BestMove>();
        board.transform.SetAsLastSibling();
    }

    /// <summary>Between the score above and the waiting car below.</summary>
    private static GameObject BuildBoard()
    {
        var top = new GameObject("Top of the board").At(0, 3.36f);
        var bottom = new GameObject("Bottom of the board").At(0, -3.3f);
        return new GameObject("Board").With<Board>(board =>
        {
            (board.TopPoint, board.BottomPoint) = (top.transform, bottom.transform);
            board.AddLooks();
        });
    }
}

/// <summary>Begins the level when everything of its scene is there.</summary>
internal sealed class MainGameStarter : Component
{
    public Backdrop Backdrop { get; set; } = null!;

    protected override void OnStarted()
    {
        var game = GetComponent<MainGame>()!;
        game.InitGameController();
        Backdrop.Drawing = game.GameController.Backdrop ?? District.OfLevel(game.BoardBackgroundLevel).UseBackdrop();
        Backdrop.Skin = game.GameController.BackdropSkin;
    }
}
