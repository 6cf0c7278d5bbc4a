using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Has one place to go to; a new one replaces it.</summary>
public abstract class BaseMoveController(Transform transform) : IMoveController
{
    public Vector3 Current { get => transform.Position; protected set => transform.Position = value; }
    public Vector3 End { get; private set; }
    public bool Finished { get; protected set; } = true;

    public void MoveTo(Vector3 pos) => (End, Finished) = (pos with { Z = 0 }, false);

    public void ForceFinish()
    {
        if (!Finished)
            (Current, Finished) = (End, true);
    }

    public abstract void Update(float deltaTime);
}
