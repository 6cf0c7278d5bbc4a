using System.Numerics;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static Vector3 Add(this Vector3 v, float deltaX, float deltaY) => new(v.X + deltaX, v.Y + deltaY, v.Z);

    public static Vector3 RGB(this Color color) => new(color.R, color.G, color.B);
}
