using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Width and height over time, for motions that repeat for ever and so must not allocate.</summary>
internal sealed class Squash(Curve? width, Curve? height)
{
    public Vector3 At(float time) => new(width!.Evaluate(time), height!.Evaluate(time), 1);
}
