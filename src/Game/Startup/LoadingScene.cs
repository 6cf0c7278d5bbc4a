using Engine;

namespace Nimbril;

[Scene(Scenes.Loading)]
public sealed class LoadingScene : SceneBuilder
{
    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        new GameObject("Backdrop").With<Backdrop>(static backdrop => backdrop.Drawing = "map/loading");
        var canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<CanvasScaler>();
        canvas.RectChild("Logo").Image("ui/logo").Anchored(Anchor.Top, 0, -150);
        var track = canvas.RectChild("Bar").Image("ui/bar-track").Sized(420, 36).Anchored(Anchor.Bottom, 0, 150);
        var fill = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        fill.Amount = 0;
        canvas.With<Loading>(loading => loading.Bar = fill);
    }
}
