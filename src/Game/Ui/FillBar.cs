using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The full part of a bar: keeps its round ends at any length, and is gone at 0.</summary>
public sealed class FillBar : Component
{
    private const float Margin = 3;

    private float _amount = -1;

    /// <summary>From 0 to 1.</summary>
    public float Amount
    {
        get => Math.Max(_amount, 0);
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == _amount)
                return;
            _amount = value;
            var track = ((RectTransform)transform.Parent!).Size - new Vector2(2 * Margin);
            gameObject.SetActive(value > 0);
            gameObject.Sized(Math.Max(track.X * value, track.Y), track.Y).Anchored(Anchor.Left, Margin);
        }
    }

    /// <summary>Runs on the track, as an empty fill is hidden. One that a new slide cuts short doesn't call back.</summary>
    public void SlideTo(float amount, float duration, Callback? onComplete = null)
    {
        var track = transform.Parent!;
        track.StopAllActions();
        track.PlayAction(Sequence.Create(
            CallFuncFloat.Create(LerpFloatController.Create(Amount, amount, duration, EaseType.QuadOut), value => Amount = value),
            onComplete));
    }
}
