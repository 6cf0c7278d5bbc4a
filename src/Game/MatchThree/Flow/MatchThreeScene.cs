using Engine;
using Nimbril;
using Nimbril.MiniGames;

namespace MatchThree;

public static class SceneNames
{
    public const string GameScene = Scenes.MatchThree;
    public const string MenuScene = Scenes.MainMenu;
    public const string Editor = "LevelEditor";
}

[Scene(SceneNames.GameScene)]
internal sealed class MatchThreeScene : SceneBuilder
{
    /// <summary>In the world: below the goals.</summary>
    private static readonly Rect _playArea = new(-3.38f, -5, 6.76f, 8.4f);

    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        new GameObject("Backdrop").With<Backdrop>(static backdrop => backdrop.Drawing = District.OfLevel(1).UseBackdrop());

        // First, as the others listen to its events.
        var game = new GameObject("GameManager").With<KeyListener>().AddComponent<GameManager>();
        game.Board = new GameObject("Board").AddComponent<BoardManager>();
        game.Board.Build(_playArea);
        new GameObject("SwipeStart").With<BestSwipe>();
        new GameObject("SwipeEnd").With<BestSwipe>(static swipe => swipe.IsEnd = true);

        var controls = GameObject.CreateRect("Controls").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();
        Context.MainCanvas = controls.GetComponent<Canvas>();
        var frame = controls.RectChild("Frame").With<WideFrame>();
        var status = ControlGroup.Add(frame, "Status", upright: 1, wide: -1).gameObject;
        game.Moves = status.AddComponent<LevelMoveController>();
        game.Moves.MoveSetter = LevelControls.AddMoves(status).Number.gameObject.AddComponent<TextSetter>();
        game.Targets = status.RectChild("Goals").Stretched().AddComponent<TargetController>();
        ButtonSetting.Add(ControlGroup.Add(frame, "Menu", upright: 1, wide: 1, isAtEdges: true).gameObject, () => game.Interactable);
    }
}
