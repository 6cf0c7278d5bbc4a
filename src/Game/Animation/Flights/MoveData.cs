using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The way of something that flies: straight, or bent by one or two control points or by a curve.</summary>
public sealed record MoveData
{
    /// <summary>For a straight way.</summary>
    public Evaluator? Easer { get; init; }

    public ControlPoint? Control { get; init; }

    public ControlPoint? Control2 { get; init; }

    /// <summary>The share of the height over the way.</summary>
    public Curve? Height { get; init; }

    /// <summary>Warps the progress of a bent way.</summary>
    public Curve? TimeCurve { get; init; }

    /// <summary>A rest at the end, taken out of the duration when that is longer.</summary>
    public float EndDelay { get; init; }

    /// <summary>Takes the place of <see cref="EndDelay"/> when it is 0 or more.</summary>
    public float OverrideEndDelay { get; init; } = -1;

    /// <summary>Lets a rest follow the move, if it has any length.</summary>
    public static ActionX CreateAction(ActionX move, float endDelay) => endDelay > 0 ? Sequence.Create(move, Delay.Create(endDelay)) : move;

    public ActionX CreateAction(GameObject go, Vector3 startPos, Vector3 endPos, float duration, bool local = false)
    {
        var endDelay = OverrideEndDelay >= 0 ? OverrideEndDelay : EndDelay;
        if (endDelay < 0 || endDelay >= duration)
            endDelay = 0;
        return CreateAction(CreateMove(go, startPos, endPos, duration - endDelay, local), endDelay);
    }

    private Move CreateMove(GameObject go, Vector3 startPos, Vector3 endPos, float duration, bool local)
    {
        if (Height is not null)
            return Move.CreateAnimationCurve(go, startPos, endPos, Height, TimeCurve, duration, local);
        if (Control is null)
            return Move.CreateLerp(go, startPos, endPos, duration, Easer, local);
        var control = Control.GetPosition(startPos, endPos);
        return Control2 is null
            ? Move.CreateQuadBezier2(go, startPos, control, endPos, duration, local, TimeCurve)
            : Move.CreateCubicBezier2(go, startPos, control, Control2.GetPosition(startPos, endPos), endPos, duration, local, TimeCurve);
    }
}
