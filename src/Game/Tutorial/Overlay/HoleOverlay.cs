using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Darkens the whole view except for a hole.</summary>
public abstract class HoleOverlay : MeshBehaviour
{
    /// <summary>Around the hole, as in its frame's picture. A lawn below it looks like one at night, not like mud.</summary>
    public static readonly Color Dark = Color.Parse("#0c1538");

    /// <summary>The outermost part of the picture is left out: there it blends with what lies beside it in its texture.</summary>
    protected const float Inset = 0.04f;

    private UV4 _uvs;
    private Vector2 _viewSize;
    private bool _isDirty;

    public Vector3 OverlayPosition { get; private set; }

    public float OverlayWidth { get; private set; }

    public float OverlayHeight { get; private set; }

    /// <summary>For a hole over something that moves when the window changes: where it is then.</summary>
    public Func<Rect>? Measure { get; set; }

    public float OverlayAlpha => Color.A;

    protected override bool FreeQuads => false;

    protected static Sprite Frame => Resources.Load<Sprite>("ui/overlay-frame")!;

    public void SetOverlaySize(float width, float height) => (OverlayWidth, OverlayHeight, _isDirty) = (width, height, true);

    public void SetPosition(Vector3 position) => (OverlayPosition, _isDirty) = (position, true);

    public void SetAlpha(float a) => Color = Color.WithAlpha(a);

    public void ForceUpdate()
    {
        if (Context.MainCamera is not { } camera || (!_isDirty && camera.GetSize() == _viewSize))
            return;
        if (camera.GetSize() != _viewSize && Measure?.Invoke() is { } hole)
            (OverlayPosition, OverlayWidth, OverlayHeight) = (new Vector3(hole.Center, 0), hole.Width, hole.Height);
        (_isDirty, _viewSize) = (false, camera.GetSize());
        SetTexture(Frame);
        _uvs = new UV4(Frame);
        var (x0, x1) = (OverlayPosition.X - OverlayWidth / 2, OverlayPosition.X + OverlayWidth / 2);
        var (y0, y1) = (OverlayPosition.Y - OverlayHeight / 2, OverlayPosition.Y + OverlayHeight / 2);
        var (left, right) = (Math.Min(camera.GetLeft(), x0), Math.Max(camera.GetRight(), x1));
        var (bottom, top) = (Math.Min(camera.GetBottom(), y0), Math.Max(camera.GetTop(), y1));
        var dark = GetUVs(Inset, Inset, 2 * Inset, 2 * Inset);
        ResetIndices();
        AddQuad(left, top, right, y1, dark);
        AddQuad(left, y1, x0, y0, dark);
        AddHole(x0, y1, x1, y0);
        AddQuad(x1, y1, right, y0, dark);
        AddQuad(left, y0, right, bottom, dark);
        UpdateMesh();
    }

    protected void SetUp(int quadCount)
    {
        Construct(quadCount);
        (SortingLayerID, SortingOrder) = (SortingLayers.UIID, SortingOrders.TutorialOverlay);
    }

    protected abstract void AddHole(float left, float top, float right, float bottom);

    /// <summary>A part of the frame, in fractions from its upper left corner.</summary>
    protected UV4 GetUVs(float left, float top, float right, float bottom)
    {
        _uvs.GetUVs(out var u0, out var v0, out var u1, out var v1);
        return new UV4(float.Lerp(u0, u1, left), float.Lerp(v0, v1, top), float.Lerp(u0, u1, right), float.Lerp(v0, v1, bottom));
    }

    protected override void OnLateFrame() => ForceUpdate();
}
