using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Moves a part of a picture to and fro around the place where it was put.</summary>
internal sealed class Swaying : Component
{
    private Vector2? _home;

    /// <summary>How far it gets from its place.</summary>
    public Vector2 Reach { get; set; }

    /// <summary>For one swing there and back.</summary>
    public float Seconds { get; set; }

    protected override void OnFrame()
    {
        _home ??= gameObject.Rect!.AnchoredPosition;
        gameObject.Rect!.AnchoredPosition = _home.Value + Reach * (float)Math.Sin(Math.Tau * Clock.Time / Seconds);
    }
}
