/*
 * Builds the flight of a plane as one action. CreatePlane picks a start outside the view and a
 * control point in line with the strip, puts the plane at the start, and strings together the
 * curve, the roll back and the bump. The action is only returned: the caller has to play it, and
 * may append what follows the landing.
 */
using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The plane glides in from outside the view, touches down a little too far, rolls back and bumps.</content>
public partial class RunwayController
{
    public const float ZoomEndScale = 1.2f;
    public const float ZoomDuration = 0.2f;

    private const float RollDuration = 0.2f;

    public static GameObject CreatePlane(
        IBoard board, GameObject pad, Direction direction, int rowCount, int columnCount, Vector3 endPosition, out ActionX action)
        => CreatePlane(EntityFactory.Instance!.Plane, EntityFactory.Instance.Planes, Config.RunwayParams,
            board, pad, direction, rowCount, columnCount, endPosition, out action);

    public static GameObject CreatePlane(GameObject template, TripleSprite planeSprites, RunwayParams runwayParams, IBoard board,
        GameObject pad, Direction direction, int rowCount, int columnCount, Vector3 endPosition, out ActionX action)
    {
        // Lies past the final place in the rolling direction, 0.2 units by default, which leaves
        // room for the roll back to endPosition.
        var touchdown = endPosition + direction.GetDeltaPosition(runwayParams.PlaneEndExtra);
        var (start, control) = direction.IsHorizontal()
            ? GetFlatApproach(runwayParams, direction, touchdown, board.CellSize * (columnCount - 1))
            : GetUprightApproach(runwayParams, direction, touchdown, board.CellSize * (rowCount - 1));
        // The two legs through the control point are never shorter than the curve, so the time
        // rests on a slight overestimate of its length.
        var duration = runwayParams.PlaneSpeed.GetTime(Vector3.Distance(start, control) + Vector3.Distance(control, touchdown));

        var plane = template.Create(pad.transform.Parent, start)!;
        plane.GetComponentInChildren<SpriteRenderer>()!.SetSprite(planeSprites, direction);
        action = Sequence.Create(
            CallFunc.Create(() =>
            {
                SoundTracker.PlaySound(SoundFactory.Plane, SoundStep);
                plane.GetComponent<Animator>()!.SetTrigger(Triggers.Fly);
            }),
            QuadBezierMove.Create(plane, touchdown, control, duration, EaseType.SineOut),
            CallFunc.Create(() =>
            {
                SoundTracker.PlaySound(SoundFactory.PlaneLand, SoundStep);
                EffectFactory.Instance?.Smoke.Create(pad.transform.Parent, touchdown);
            }),
            Move.Create(plane, touchdown, endPosition, RollDuration),
            Scale.Create(plane, 1, ZoomEndScale, ZoomDuration, null),
            Scale.Create(plane, ZoomEndScale, 1, ZoomDuration, null));
        return plane;
    }

    private static (Vector3 Start, Vector3 Control) GetFlatApproach(RunwayParams values, Direction direction, Vector3 touchdown, float run)
    {
        // A plane that rolls left enters from the right, any other flat one from the left, so it
        // never has to turn round.
        var startX = GetStartX(values, isFromRight: direction == Direction.Left);
        var distance = Math.Abs(startX - touchdown.X);
        // The height follows from the glide angle: 10 units away at 30 degrees, the plane starts
        // about 5.8 units above the strip.
        var start = touchdown with { X = startX, Y = touchdown.Y + distance * Tan(values.PlaneAngle) };
        // Level with the strip, so the curve ends along it. The cap keeps the point from falling
        // behind the start: with a run of 3 and a distance of 10 it lies 7.4 before touchdown,
        // with a distance of 6 just 6.
        return (start, touchdown - direction.GetDeltaPosition(Math.Min(run + values.PlaneControlOffsetX, distance)));
    }

    /// <summary>It comes from the farther side.</summary>
    private static (Vector3 Start, Vector3 Control) GetUprightApproach(RunwayParams values, Direction direction,
        Vector3 touchdown, float run)
    {
        var startX = GetStartX(values, isFromRight: IsLeft(touchdown));
        // The angle is taken from the strip's line here, hence 90 minus it: 4 units sideways at 30
        // degrees give about 6.9 along the strip.
        var rise = Tan(90 - values.PlaneAngle) * Math.Abs(touchdown.X - startX);
        var start = (touchdown - direction.GetDeltaPosition(run + rise)) with { X = startX };
        // In the strip's own column, so the plane swings in sideways and ends along the strip. A
        // rise of 6.9 is used whole; one of 10.4 is cut to 8.8.
        return (start, touchdown - direction.GetDeltaPosition(run + Math.Min(values.PlaneControlOffsetY, rise)));
    }

    private static float GetStartX(RunwayParams values, bool isFromRight)
        => isFromRight
            ? Context.MainCamera!.GetRight() + values.PlaneScreenOffsetX
            : Context.MainCamera!.GetLeft() - values.PlaneScreenOffsetX;

    private static float Tan(float degrees) => MathF.Tan(float.DegreesToRadians(degrees));
}
