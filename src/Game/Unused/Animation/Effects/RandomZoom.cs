/*
 * Picks a random width and height at the start and again once more than Delay seconds have passed.
 * Zoom itself restarts the count, so each new size gets a full wait.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Flickers by changing its size again and again.</summary>
public sealed class RandomZoom : Component
{
    private float _time;

    public FloatRange ScaleX { get; set; } = (0, 1);

    public FloatRange ScaleY { get; set; } = (0, 1);

    /// <summary>Seconds between two sizes.</summary>
    public float Delay { get; set; }

    protected override void OnStarted() => Zoom();

    protected override void OnFrame()
    {
        _time += Clock.DeltaTime;
        // With a Delay of 0, each frame that takes time brings a new size.
        if (_time > Delay)
            Zoom();
    }

    private void Zoom()
    {
        _time = 0;
        transform.LocalScale = new Vector3(ScaleX.Pick(Chance.Effects), ScaleY.Pick(Chance.Effects), 0);
    }
}
