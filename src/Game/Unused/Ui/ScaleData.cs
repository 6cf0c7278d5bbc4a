/*
 * Holds one part with its final scale, its duration and an optional punch, and runs the actions on
 * it. Reset sets the animated axes to 0, and Scale grows from whatever scale it finds, so Reset
 * has to come first if the part shall start from nothing.
 */
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>A part that grows out of nothing, on one axis or both.</summary>
public sealed class ScaleData
{
    public required Transform target { get; init; }

    public Vector2 scale { get; set; } = Vector2.One;

    public float _durationScale { get; set; } = 0.2f;

    public ScaleType scaleType { get; set; }

    public PunchData punchData { get; set; } = new();

    public bool ActiveSelf => target.Exists() && target.gameObject.ActiveSelf;

    public void Reset()
    {
        if (!target.Exists())
            return;
        // An action still running would go on changing the scale after the reset.
        target.StopAllActions();
        var current = target.LocalScale;
        // An axis that is not animated keeps its value: (2, 3) becomes (2, 0) for Verticle, (0, 3)
        // for Horizontal and (0, 0) for Both.
        target.LocalScale = new Vector3(scaleType == ScaleType.Verticle ? current.X : 0,
            scaleType == ScaleType.Horizontal ? current.Y : 0, 1);
    }

    /// <summary>Calls back when it has grown, without waiting for the jolt that may follow.</summary>
    public void Scale(Callback? onComplete)
    {
        target.StopAllActions();
        // Both axes run towards the final scale, whatever scaleType is. The axis that Reset left
        // alone stands still only if it is there already, such as X at 1 with a final X of 1.
        var (from, to) = (target.LocalScale, scale);
        target.PlayAction(Sequence.Create(
            Nimbril.Actions.Scale.Create(target, FloatController.CreateLerp(from.X, to.X, _durationScale),
                FloatController.CreateLerp(from.Y, to.Y, _durationScale)),
            () =>
            {
                onComplete?.Invoke();
                // The target is checked again, since the callback just before may have destroyed
                // it.
                if (punchData.punch && target.Exists())
                    target.PlayAction(Punch.Create(target, punchData.punchScaleRate, punchData.durationPunch, punchData.vibrato));
            }));
    }

    public enum ScaleType
    {
        Both,
        Horizontal,
        Verticle,
    }
}

public sealed class PunchData
{
    public bool punch { get; set; }

    public float durationPunch { get; set; } = 0.8f;

    public float punchScaleRate { get; set; } = 0.1f;

    public int vibrato { get; set; } = 5;
}
