using Engine;
using Pellwright;

namespace Nimbril;

[Scene(Scenes.MainMenu)]
internal sealed class MainMenuScene : SceneBuilder
{
    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        new GameObject("Backdrop").With<Backdrop>(static backdrop => backdrop.Drawing = "map/loading");
        var home = GameObject.CreateRect("Home")
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.SortingOrderBottomMainMenu)
            .With<GraphicRaycaster>().With<CanvasScaler>()
            .RectChild("PanelHome").With<PanelHome>(static panel => ((IBuildsItself)panel).Build());
        new GameObject(nameof(PoolManager)).With<PoolManager>(pool => pool.InSceneObjects.Add(home));
        new GameObject("MainMenu").With<PointerEvent2D>().With<MainMenu>();
    }
}
