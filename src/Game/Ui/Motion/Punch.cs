using System;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>A jolt of the scale that dies away and leaves it as it was.</summary>
internal static class Punch
{
    public static ActionX Create(Transform target, float rate, float duration, int vibrato)
    {
        var rest = target.LocalScale;
        return Scale.Create(target, Swing(rest.X), Swing(rest.Y));

        FloatController Swing(float scale) => FloatController.CreateConverter(FloatController.CreateLerp(0, 1, duration),
            time => scale * (1 + rate * (1 - time) * MathF.Sin(time * vibrato * MathF.PI)));
    }
}
