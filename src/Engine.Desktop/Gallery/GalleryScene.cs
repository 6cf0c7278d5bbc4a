namespace Engine.Desktop;

/// <summary>Shows developers what the game has, each thing alone.</summary>
[Scene("Gallery")]
internal sealed class GalleryScene : SceneBuilder
{
    public override void Build()
        => new GameObject("Camera").With<Camera>(camera => camera.Background = new Color(0.45f, 0.78f, 0.93f));
}
