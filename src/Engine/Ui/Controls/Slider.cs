/*
 * Keeps a number between two ends and mirrors it in the horizontal anchors of two rectangles.
 * Presses and drags both go through Follow, which turns the pointer's place into a number and
 * hands it to the Value setter. Only that setter raises Changed: a new range may move the value
 * too, but silently.
 */
using System;

namespace Engine;

/// <summary>
/// A value between two ends, shown by a bar and a knob, and set by dragging. Without <see cref="Selectable.Interactable"/>
/// it is a progress bar.
/// </summary>
public sealed class Slider : Selectable, IPointerDrag
{
    private float _min, _max = 1, _value;
    private RectTransform? _fill, _knob;

    public event Action<float>? Changed;

    public float Min
    {
        get => _min;
        set => SetRange(value, _max);
    }

    public float Max
    {
        get => _max;
        set => SetRange(_min, value);
    }

    public float Value
    {
        get => _value;
        set
        {
            // Math.Clamp throws when its ends are reversed, so the upper end is lifted to the
            // lower one: with 5 and 3 as ends, each value becomes 5.
            value = Math.Clamp(value, _min, Math.Max(_min, _max));
            if (_value == value)
                return;
            _value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Fraction => _max > _min ? (_value - _min) / (_max - _min) : 0;

    /// <summary>Reaches from the left end up to the value.</summary>
    public RectTransform? Fill
    {
        get => _fill;
        set
        {
            _fill = value;
            Show();
        }
    }

    /// <summary>Stands at the value.</summary>
    public RectTransform? Knob
    {
        get => _knob;
        set
        {
            _knob = value;
            Show();
        }
    }

    private void SetRange(float min, float max)
    {
        (_min, _max) = (min, max);
        _value = Math.Clamp(_value, min, Math.Max(min, max));
        Show();
    }

    private void Show()
    {
        // Only the right anchor moves; the left one stays as it was set up.
        if (_fill.Exists())
            _fill.AnchorMax = _fill.AnchorMax with { X = Fraction };
        if (!_knob.Exists())
            return;
        _knob.AnchorMin = _knob.AnchorMin with { X = Fraction };
        _knob.AnchorMax = _knob.AnchorMax with { X = Fraction };
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    /// <summary>
    /// A mostly vertical movement is declined; an exact diagonal is still taken.
    /// </summary>
    bool IPointerDrag.AcceptsDrag(PointerEvent pointer) => IsInteractable && Math.Abs(pointer.Way.X) >= Math.Abs(pointer.Way.Y);

    void IPointerDrag.OnDrag(PointerEvent pointer) => Follow(pointer);

    private void Follow(PointerEvent pointer)
    {
        // A rectangle without width would divide by zero. With its left edge at -100 and a width
        // of 200, a pointer at 50 gives 0.75, which is 7.5 between 0 and 10.
        if (IsInteractable && gameObject.Rect is { Rect: { Width: > 0 } rect } own)
            Value = _min + (_max - _min) * Math.Clamp((pointer.In(own).X - rect.XMin) / rect.Width, 0, 1);
    }
}
