using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Glides to one place, slower the nearer it gets.</summary>
public sealed class BasicMoveController(Transform transform, float timeScale = BasicMoveController.DefaultTimeScale)
    : BaseMoveController(transform)
{
    public const float DefaultTimeScale = 25;

    /// <summary>Nearer than this, it snaps.</summary>
    private const float Epsilon = 0.1f;

    public override void Update(float deltaTime)
    {
        if (Finished)
            return;
        var next = Vector3.Lerp(Current, End, float.Min(1, timeScale * deltaTime));
        var (x, y) = (Snap(next.X, End.X), Snap(next.Y, End.Y));
        (Current, Finished) = (new Vector3(x, y, 0), x == End.X && y == End.Y);

        static float Snap(float value, float end) => float.Abs(end - value) < Epsilon ? end : value;
    }
}
