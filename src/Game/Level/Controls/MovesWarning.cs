using System;
using Engine;

namespace Nimbril;

/// <summary>A red light behind the number of moves, pulsing while few are left.</summary>
public sealed class MovesWarning : Component
{
    private const float PulsesPerSecond = 1.2f;

    private float _time;

    public Image Light { get; set; } = null!;

    public bool IsOn
    {
        get => gameObject.ActiveSelf;
        set => gameObject.SetActive(value);
    }

    protected override void OnFrame()
    {
        _time += Clock.DeltaTime;
        Light.Color = Color.White with { A = 0.85f + 0.15f * MathF.Cos(_time * PulsesPerSecond * MathF.Tau) };
    }
}
