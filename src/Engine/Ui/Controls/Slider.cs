using System;

namespace Engine;

/// <summary>
/// A value between two ends, shown by a bar and a knob, and set by dragging. Without <see cref="Selectable.Interactable"/>
/// it is a progress bar.
/// </summary>
public sealed class Slider : Selectable, IPointerDrag
{
    private float min, max = 1, value;
    private RectTransform? fill, knob;

    public event Action<float>? Changed;

    public float Min
    {
        get => min;
        set => SetRange(value, max);
    }

    public float Max
    {
        get => max;
        set => SetRange(min, value);
    }

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, min, Math.Max(min, max));
            if (this.value == value)
                return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Fraction => max > min ? (value - min) / (max - min) : 0;

    /// <summary>Reaches from the left end up to the value.</summary>
    public RectTransform? Fill
    {
        get => fill;
        set
        {
            fill = value;
            Show();
        }
    }

    /// <summary>Stands at the value.</summary>
    public RectTransform? Knob
    {
        get => knob;
        set
        {
            knob = value;
            Show();
        }
    }

    private void SetRange(float min, float max)
    {
        (this.min, this.max) = (min, max);
        value = Math.Clamp(value, min, Math.Max(min, max));
        Show();
    }

    private void Show()
    {
        if (fill.Exists())
            fill.AnchorMax = fill.AnchorMax with { X = Fraction };
        if (!knob.Exists())
            return;
        knob.AnchorMin = knob.AnchorMin with { X = Fraction };
        knob.AnchorMax = knob.AnchorMax with { X = Fraction };
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    bool IPointerDrag.AcceptsDrag(PointerEvent pointer) => IsInteractable && Math.Abs(pointer.Way.X) >= Math.Abs(pointer.Way.Y);

    void IPointerDrag.OnDrag(PointerEvent pointer) => Follow(pointer);

    private void Follow(PointerEvent pointer)
    {
        if (IsInteractable && gameObject.Rect is { Rect: { Width: > 0 } rect } own)
            Value = min + (max - min) * Math.Clamp((pointer.In(own).X - rect.XMin) / rect.Width, 0, 1);
    }
}
