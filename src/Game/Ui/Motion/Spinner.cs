using Engine;

namespace Nimbril;

/// <summary>Turns its object for ever, clockwise.</summary>
public sealed class Spinner : Component
{
    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 200;

    protected override void OnFrame() => transform.LocalAngle -= Speed * Clock.UnscaledDeltaTime;
}
