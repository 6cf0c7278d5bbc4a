using Engine;

namespace Nimbril;

/// <summary>Margins around an object, in world units, for whoever draws a frame or a hole about it.</summary>
public sealed class Padding : Component
{
    public float Left { get; set; }

    public float Top { get; set; }

    public float Right { get; set; }

    public float Bottom { get; set; }

    public void Add(ref float left, ref float top, ref float right, ref float bottom)
        => (left, top, right, bottom) = (left - Left, top + Top, right + Right, bottom - Bottom);
}
