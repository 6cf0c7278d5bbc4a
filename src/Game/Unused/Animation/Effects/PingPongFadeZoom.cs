/*
 * Swings alpha and scale between two values each, both worked out from one running time, so their
 * durations may differ. OnStarted must fetch the colour adapter before Show uses it.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>Swells and shines, and back, for ever: what wants to be noticed.</summary>
public sealed class PingPongFadeZoom : Component
{
    private const float ShortestDuration = 0.01f;

    private ColorAdapter? _color;
    private float _time;

    public float StartAlpha { get; set; }

    public float EndAlpha { get; set; } = 1;

    /// <summary>For one way, in seconds.</summary>
    public float FadeDuration { get; set; } = 1;

    public float StartScale { get; set; } = 1;

    public float EndScale { get; set; } = 1.2f;

    public float ZoomDuration { get; set; } = 1;

    protected override void OnStarted()
    {
        _color = ColorAdapter.CreateOnly(gameObject);
        Show();
    }

    protected override void OnFrame()
    {
        _time += Clock.DeltaTime;
        Show();
    }

    private void Show()
    {
        _color!.Alpha = Swing(StartAlpha, EndAlpha, FadeDuration);
        transform.SetScale(Swing(StartScale, EndScale, ZoomDuration));
    }

    private float Swing(float start, float end, float duration)
    {
        // The remainder runs from 0 to 2 and its second half is mirrored: with a duration of 1,
        // both 0.25 s and 1.75 s give 0.25. The shortest duration prevents a division by zero.
        var way = _time / Math.Max(duration, ShortestDuration) % 2;
        return start + (end - start) * (way < 1 ? way : 2 - way);
    }
}
