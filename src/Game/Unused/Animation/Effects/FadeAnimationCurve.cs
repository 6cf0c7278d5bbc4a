using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Fades what its object shows along a curve, over and over.</summary>
public sealed class FadeAnimationCurve : Component
{
    /// <summary>The alpha over one pass, from 0 to 1.</summary>
    public Curve Curve { get; set; } = Helper.DefaultAnimationCurve;

    /// <summary>Seconds of one pass.</summary>
    public float Duration { get; set; } = 1;

    protected override void OnStarted()
        => this.PlayAction(Repeat.Create(Fade.CreateAnimationCurve(ColorAdapter.CreateOnly(gameObject), Curve, Duration)));
}
