/*
 * Picks local or world position by a flag, so that the moving actions read and write in the same
 * space.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

internal static class Places
{
    public static Vector3 GetPosition(this Transform transform, bool isLocal) => isLocal ? transform.LocalPosition : transform.Position;

    public static void SetPosition(this Transform transform, Vector3 position, bool isLocal)
    {
        if (isLocal)
            transform.LocalPosition = position;
        else
            transform.Position = position;
    }
}
