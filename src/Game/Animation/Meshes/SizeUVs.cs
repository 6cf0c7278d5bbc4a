namespace Nimbril;

/// <summary>A sprite's size in the world and its rectangle in the texture: left, top, right, bottom.</summary>
public sealed class SizeUVs
{
    public float Width { get; set; }

    public float Height { get; set; }

    public float[] UVs { get; } = new float[4];
}
