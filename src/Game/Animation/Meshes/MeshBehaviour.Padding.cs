/*
 * Adds quads that show only part of their picture while the visible part keeps its scale. The
 * public methods differ in the sides they cut and pass their paddings to AddCut, which moves the
 * edges inwards and the texture coordinates by the same share. AddCut ends in AddQuad, so
 * Construct(int) has to make room beforehand and UpdateMesh has to follow.
 */
namespace Nimbril;

// Quads whose picture is cut off at some sides, not squeezed. The rectangle is that of the whole picture.
public partial class MeshBehaviour
{
    /// <summary>
    /// Cuts are in local units, measured inwards from the edges of the whole picture; a side left
    /// at 0 stays where it is. The corners of uv4 must form an upright rectangle, since one
    /// coordinate is read for each side.
    /// </summary>
    protected void AddCut(float left, float top, float right, float bottom, UV4 uv4,
        float cutLeft = 0, float cutTop = 0, float cutRight = 0, float cutBottom = 0)
    {
        uv4.GetUVs(out var uvLeft, out var uvTop, out var uvRight, out var uvBottom);
        // Texture per local unit. For a quad from 0 to 2 that shows 0 to 0.5, u is 0.25, so a
        // cutLeft of 0.4 starts the quad at 0.4 and its texture at 0.1. The whole picture needs a
        // width and height other than 0, as both are divisors.
        var u = (uvRight - uvLeft) / (right - left);
        var v = (uvTop - uvBottom) / (top - bottom);
        AddQuad(left + cutLeft, top - cutTop, right - cutRight, bottom + cutBottom,
            uvLeft + u * cutLeft, uvTop - v * cutTop, uvRight - u * cutRight, uvBottom + v * cutBottom);
    }

    public void AddQuadWithPaddingTopLeft(float left, float top, float right, float bottom, UV4 uv4, float paddingTop, float paddingLeft)
        => AddCut(left, top, right, bottom, uv4, cutTop: paddingTop, cutLeft: paddingLeft);

    public void AddQuadWithPaddingTop(float left, float top, float right, float bottom, UV4 uv4, float paddingTop)
        => AddCut(left, top, right, bottom, uv4, cutTop: paddingTop);

    public void AddQuadWithPaddingTopRight(float left, float top, float right, float bottom, UV4 uv4, float paddingTop, float paddingRight)
        => AddCut(left, top, right, bottom, uv4, cutTop: paddingTop, cutRight: paddingRight);

    public void AddQuadWithPaddingLeft(float left, float top, float right, float bottom, UV4 uv4, float paddingLeft)
        => AddCut(left, top, right, bottom, uv4, cutLeft: paddingLeft);

    public void AddQuadWithPaddingRight(float left, float top, float right, float bottom, UV4 uv4, float paddingRight)
        => AddCut(left, top, right, bottom, uv4, cutRight: paddingRight);

    /// <summary>
    /// The one padding is taken off both sides, so the visible width shrinks by twice its value.
    /// </summary>
    public void AddQuadWithPaddingLeftRight(float left, float top, float right, float bottom, UV4 uv4, float padding)
        => AddCut(left, top, right, bottom, uv4, cutLeft: padding, cutRight: padding);

    public void AddQuadWithPaddingBottomLeft(float left, float top, float right, float bottom, UV4 uv4,
        float paddingBottom, float paddingLeft)
        => AddCut(left, top, right, bottom, uv4, cutBottom: paddingBottom, cutLeft: paddingLeft);

    public void AddQuadWithPaddingBottom(float left, float top, float right, float bottom, UV4 uv4, float paddingBottom)
        => AddCut(left, top, right, bottom, uv4, cutBottom: paddingBottom);

    public void AddQuadWithPaddingBottomRight(float left, float top, float right, float bottom, UV4 uv4,
        float paddingBottom, float paddingRight)
        => AddCut(left, top, right, bottom, uv4, cutBottom: paddingBottom, cutRight: paddingRight);
}
