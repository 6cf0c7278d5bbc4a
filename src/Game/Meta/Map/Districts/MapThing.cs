using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Something that moves on the map. Each curve repeats by itself; places are in pixels, y downwards as in a drawing.</summary>
/// <param name="Place">From the zone's middle, in world units.</param>
public sealed record MapThing(string Drawing, Vector2 Place)
{
    /// <summary>Seconds by which it is ahead of others of its kind.</summary>
    public float Start { get; init; }

    public Curve? X { get; init; }

    public Curve? Y { get; init; }

    public Curve? Angle { get; init; }

    public Curve? ScaleX { get; init; }

    public Curve? ScaleY { get; init; }

    public Curve? Alpha { get; init; }

    public void Pose(SpriteRenderer picture, float time)
    {
        time += Start;
        var moved = new Vector2(At(X, time, 0), -At(Y, time, 0)) / Sprite.DefaultPixelsPerUnit;
        picture.transform.LocalPosition = new Vector3(Place + moved, 0);
        picture.transform.LocalAngle = At(Angle, time, 0);
        picture.transform.LocalScale = new Vector3(At(ScaleX, time, 1), At(ScaleY, time, 1), 1);
        picture.Color = Color.White.WithAlpha(At(Alpha, time, 1));
    }

    private static float At(Curve? curve, float time, float otherwise)
        => curve is null ? otherwise : curve.Evaluate(curve.EndTime > 0 ? time % curve.EndTime : 0);
}
