/*
 * Eases the button's scale towards a target that the press state sets, a step each frame by
 * unscaled time.
 */
using System;
using Engine;

namespace Nimbril.Alerts;

/// <summary>Grows while it is pressed, also when the game's time stands still.</summary>
public sealed class ZoomButton : ButtonBehaviour
{
    private const float Duration = 0.1f;
    private const float ScaleFactor = 1.1f;
    private const float Speed = (ScaleFactor - 1) / Duration;

    private float _startScale = 1;
    private float _factor = 1;
    private float _targetFactor = 1;

    protected override bool Entered { set => _targetFactor = value ? ScaleFactor : 1; }

    protected override void OnCreated() => _startScale = Button.GetScale();

    protected override void OnFrame()
    {
        if (_factor == _targetFactor)
            return;
        var step = Speed * Clock.UnscaledDeltaTime;
        // The clamp lands exactly on the target, which lets the comparison above end the work:
        // from 1.095 with a step of 0.016 it gives 1.1, not 1.111.
        _factor = Math.Clamp(_targetFactor, _factor - step, _factor + step);
        Button.gameObject.Scaled(_startScale * _factor);
    }
}
