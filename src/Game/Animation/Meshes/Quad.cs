namespace Nimbril;

/// <summary>A rectangle with its part of the texture, kept in a list until all are known.</summary>
public class Quad
{
    public Quad()
    {
    }

    public Quad(float left, float top, float right, float bottom)
        => (Left, Top, Right, Bottom) = (left, top, right, bottom);

    /// <summary>The four places in the sprite's eight texture coordinates give the texture's left, top, right and bottom.</summary>
    public Quad(float left, float top, float right, float bottom, float[] uvs, UVs uvLeft, UVs uvTop, UVs uvRight, UVs uvBottom)
        : this(left, top, right, bottom)
        => SetUVs(uvs[(int)uvLeft], uvs[(int)uvTop], uvs[(int)uvRight], uvs[(int)uvBottom]);

    /// <summary>The whole sprite with its middle at that place.</summary>
    public Quad(float x, float y, SizeUVs sizeUVs)
    {
        (Left, Bottom) = (x - sizeUVs.Width * 0.5f, y - sizeUVs.Height * 0.5f);
        (Right, Top) = (Left + sizeUVs.Width, Bottom + sizeUVs.Height);
        SetUVs(sizeUVs.UVs);
    }

    public float Left { get; set; }

    public float Top { get; set; }

    public float Right { get; set; }

    public float Bottom { get; set; }

    public float UVLeft { get; set; }

    public float UVTop { get; set; }

    public float UVRight { get; set; }

    public float UVBottom { get; set; }

    public float CenterX => (Left + Right) * 0.5f;

    public float CenterY => (Bottom + Top) * 0.5f;

    /// <summary>Covers a cell of a grid that hangs from its left upper corner.</summary>
    public void SetVertices(float left, float top, int row, int column, float cellSize)
    {
        (Left, Top) = (left + column * cellSize, top - row * cellSize);
        (Right, Bottom) = (Left + cellSize, Top - cellSize);
    }

    public void SetUVs(float uvLeft, float uvTop, float uvRight, float uvBottom)
        => (UVLeft, UVTop, UVRight, UVBottom) = (uvLeft, uvTop, uvRight, uvBottom);

    public void SetUVs(float[] uvs) => SetUVs(uvs[0], uvs[1], uvs[2], uvs[3]);
}
