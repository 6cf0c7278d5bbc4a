using Engine;

namespace Nimbril;

public static partial class Context
{
    private static readonly PerGame<Canvas?> _mainCanvas = new();
    private static readonly PerGame<Canvas?> _topCanvas = new();

    /// <summary>The topmost of the scene's root canvases, unless somebody names another.</summary>
    public static Canvas? MainCanvas
    {
        get => _mainCanvas.Value = _mainCanvas.Value.OrNull() ?? FindTopCanvas();
        set => _mainCanvas.Value = value;
    }

    public static Canvas? TopCanvas => _topCanvas.Value = _topCanvas.Value.OrNull() ?? FindTopCanvas();

    public static Camera? MainCamera => Camera.Main;

    /// <summary>How much of the world shows from side to side.</summary>
    public static float CameraWidth => MainCamera is { } camera ? 2 * camera.OrthographicSize * camera.Aspect : 0;

    public static Canvas? TutorialCanvas => MainCanvas;

    public static Camera? TutorialCamera => MainCamera;

    /// <summary>Under which effects are made: on the stage of a demonstration while there is one, else in the level.</summary>
    public static Transform? EffectParent => Info.Instance?.EffectParent ?? (MainGame.Active ? MainGame.Instance.EffectParent : null);

    public static float BoardUnscaledCellSize => Configs.BoardCellSize;

    public static float UIScale => 1;

    private static Canvas? FindTopCanvas()
    {
        Canvas? top = null;
        foreach (var root in Game.Current.Scenes.Active.Roots)
        {
            // The gate lies above them all, but is there only once somebody has held the input.
            if (root.Exists() && root.ActiveSelf && root.GetComponent<Canvas>() is { SortingOrder: not SortingOrders.Gate } canvas
                && !(canvas.SortingOrder < top?.SortingOrder))
                top = canvas;
        }
        return top;
    }
}
