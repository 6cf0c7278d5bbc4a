using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Lets its content be dragged behind its own rectangle, which a <see cref="RectMask"/> should cut. It glides on after a
/// throw, gives way at the ends, and leaves drags across its direction to the list around it.
/// </summary>
public class ScrollRect : Component, IPointerDrag, IPointerWheel
{
    /// <summary>In pixels of the design for a notch.</summary>
    private const float WheelStep = 80;

    private const float ReturnTime = 0.1f;

    /// <summary>A finger that has rested for so many seconds throws nothing.</summary>
    private const float StopTime = 0.08f;

    /// <summary>Nobody aims at what glides faster than so many pixels of the design a second: he only wants to stop it.</summary>
    private const float SpeedToAim = 200;

    private RectTransform? _content;
    private Vector2 _dragStart;
    private Vector2 _lastPlace;
    private float _restTime;
    private bool _isDragged;

    /// <summary>The content moved, for whatever reason; with <see cref="NormalizedPosition"/>.</summary>
    public event Action<Vector2>? Changed;

    public RectTransform? Content
    {
        get => _content.OrNull();
        set
        {
            _content = value;
            _lastPlace = value?.AnchoredPosition ?? default;
        }
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Can be pulled a little beyond its ends, and comes back.</summary>
    public bool IsElastic { get; set; } = true;

    public bool HasInertia { get; set; } = true;

    /// <summary>What is left of the speed after a second of gliding.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>In pixels of the design a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 at the left and at the bottom, 1 at the right and at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    /// <summary>0 at the left, 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => Fraction(Hidden.X, Overlap.Position.X, atRest: 0);
        set => ScrollTo(new Vector2(-Overlap.Position.X - value * Math.Max(0, Hidden.X), 0));
    }

    /// <summary>0 at the bottom, 1 at the top.</summary>
    public float VerticalPosition
    {
        get => Fraction(Hidden.Y, Overlap.Position.Y, atRest: 1);
        set => ScrollTo(new Vector2(0, -Overlap.Position.Y - (Hidden.Y > 0 ? value : 1) * Hidden.Y));
    }

    private Rect Window => gameObject.Rect?.Rect ?? default;

    /// <summary>The content's rectangle, counted from the window's lower left corner.</summary>
    private Rect Overlap
    {
        get
        {
            if (Content is not { } inner)
                return default;
            var scale = new Vector2(inner.LocalScale.X, inner.LocalScale.Y);
            var corner = new Vector2(inner.LocalPosition.X, inner.LocalPosition.Y) + inner.Rect.Position * scale;
            return new Rect(corner - Window.Position, inner.Size * scale);
        }
    }

    /// <summary>How much more there is than can be seen.</summary>
    private Vector2 Hidden => Overlap.Size - Window.Size;

    private static float Fraction(float hidden, float start, float atRest) => hidden > 0.01f ? -start / hidden : atRest;

    private void ScrollTo(Vector2 way)
    {
        Velocity = default;
        Move(way);
        Report();
    }

    private void Move(Vector2 way)
    {
        if (Content is { } inner)
            inner.AnchoredPosition += way;
    }

    private void Report()
    {
        _lastPlace = Content?.AnchoredPosition ?? default;
        Changed?.Invoke(NormalizedPosition);
    }

    /// <summary>The way back when the content was moved by so much more and left an edge of the window free.</summary>
    private Vector2 WayBack(Vector2 moved)
    {
        var (place, window) = (Overlap, Window);
        var low = place.Position + moved;
        return new Vector2(
            !Horizontal ? 0 : low.X > 0 || place.Width < window.Width ? -low.X : Math.Max(0, window.Width - low.X - place.Width),
            !Vertical ? 0 : low.Y + place.Height < window.Height || place.Height < window.Height
                ? window.Height - low.Y - place.Height : Math.Min(0, -low.Y));
    }

    bool IPointerDrag.AcceptsDrag(PointerEvent pointer)
        => Content is not null && (Math.Abs(pointer.Way.Y) > Math.Abs(pointer.Way.X) ? Vertical : Horizontal);

    bool IPointerDrag.Catch(GameObject touched)
    {
        var isCaught = Velocity.Length() > SpeedToAim && Content is { } inner && touched.transform.IsChildOf(inner);
        Velocity = default;
        return isCaught;
    }

    void IPointerDrag.OnDragBegin(PointerEvent pointer)
    {
        _isDragged = true;
        _dragStart = Content?.AnchoredPosition ?? default;
    }

    void IPointerDrag.OnDrag(PointerEvent pointer)
    {
        if (!_isDragged || Content is not { } inner || gameObject.Rect is not { } own)
            return;
        var way = pointer.In(own) - pointer.PressIn(own);
        way = new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0) + _dragStart - inner.AnchoredPosition;
        var back = WayBack(way);
        Move(way + back - (IsElastic ? new Vector2(Stretched(back.X, Window.Width), Stretched(back.Y, Window.Height)) : default));
    }

    /// <summary>The further it is pulled, the less it gives way.</summary>
    private static float Stretched(float over, float length)
        => length <= 0 ? 0 : Math.Sign(over) * length * (1 - 1 / (Math.Abs(over) * 0.55f / length + 1));

    void IPointerDrag.OnDragEnd(PointerEvent pointer) => _isDragged = false;

    void IPointerWheel.OnPointerWheel(PointerEvent pointer)
    {
        var way = Vertical ? new Vector2(0, -pointer.Wheel * WheelStep) : new Vector2(pointer.Wheel * WheelStep, 0);
        Velocity = default;
        Move(way + WayBack(way));
    }

    protected internal override void OnLateFrame()
    {
        if (Content is not { } inner)
            return;
        var seconds = Clock.UnscaledDeltaTime;
        if (_isDragged)
        {
            var speed = (inner.AnchoredPosition - _lastPlace) / Math.Max(0.001f, seconds);
            _restTime = speed == default ? _restTime + seconds : 0;
            Velocity = HasInertia && _restTime < StopTime ? Vector2.Lerp(Velocity, speed, Math.Min(1, seconds * 10)) : default;
        }
        else
        {
            Glide(seconds);
        }
        if (inner.AnchoredPosition != _lastPlace)
            Report();
    }

    private void Glide(float seconds)
    {
        var back = WayBack(default);
        if (back != default)
        {
            Velocity = default;
            Move(!IsElastic || back.Length() < 0.5f ? back : back * (1 - MathF.Exp(-seconds / ReturnTime)));
            return;
        }
        if (Velocity == default)
            return;
        Velocity *= MathF.Pow(Deceleration, seconds);
        if (Velocity.Length() < 5)
            Velocity = default;
        Move(Velocity * seconds);
    }

    protected internal override void OnDisabled()
    {
        _isDragged = false;
        Velocity = default;
    }
}
