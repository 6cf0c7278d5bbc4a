using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The arc in which avatars get from one place of a map to the next.</summary>
internal static class AvatarJump
{
    public const float DURATION_JUMP_AVATAR = 0.35f;

    private const float JUMP_FRONT_POWER_AVATAR = 1.5f;

    /// <summary>From where it stands now to a place in its parent's space.</summary>
    public static ActionX Create(Transform avatar, Vector3 end)
    {
        var start = avatar.LocalPosition;
        return CallFuncFloat.Create(FloatController.CreateLerp(0, 1, DURATION_JUMP_AVATAR),
            t => avatar.LocalPosition = Vector3.Lerp(start, end, t) + new Vector3(0, 4 * JUMP_FRONT_POWER_AVATAR * t * (1 - t), 0));
    }
}
