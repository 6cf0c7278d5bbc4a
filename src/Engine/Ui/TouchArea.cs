namespace Engine;

/// <summary>Takes the touches in its rectangle without being seen.</summary>
public sealed class TouchArea : Graphic
{
    protected override void Fill(GraphicMesh mesh) { }
}
