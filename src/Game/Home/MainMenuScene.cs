using Engine;
using Pellwright;

namespace Nimbril;

[Scene(Scenes.MainMenu)]
internal sealed class MainMenuScene : SceneBuilder
{
    public override void Build()
    {
        var camera = new GameObject("Camera").With<Camera>().With<DesignCamera>().With<SagaCamera>();
        new GameObject("SagaBlur").With<SagaBlur>();
        var home = GameObject.CreateRect("Home")
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.SortingOrderBottomMainMenu)
            .With<GraphicRaycaster>().With<CanvasScaler>()
            .RectChild("PanelHome").With<PanelHome>(static panel => ((IBuildsItself)panel).Build());
        new GameObject(nameof(PoolManager)).With<PoolManager>(pool => pool.InSceneObjects.AddRange([home, camera]));
        new GameObject("MainMenu").With<PointerEvent2D>().With<MainMenu>().With<MapHaste>();
    }
}
