namespace Nimbril;

/// <summary>The hole is a square that the whole frame is stretched over.</summary>
public sealed class TutorialOverlay : HoleOverlay
{
    public void Construct(float overlaySize)
    {
        SetUp(5);
        SetOverlaySize(overlaySize);
    }

    public void SetOverlaySize(float overlaySize) => SetOverlaySize(overlaySize, overlaySize);

    protected override void AddHole(float left, float top, float right, float bottom)
        => AddQuad(left, top, right, bottom, GetUVs(Inset, Inset, 1 - Inset, 1 - Inset));
}
