/*
 * Turns the state of the input into calls on components of the interface. Each run finds the
 * topmost graphic below the touch; Find climbs from there to the nearest object with a working
 * handler, and Send calls all handlers of that kind on it. The fields remember these objects from
 * the beginning of a touch to its end, when Release clears them. One PointerEvent is shared by all
 * calls, so it has to be updated before anything is sent.
 */
using System;

namespace Engine;

/// <summary>Brings the touch to the parts of the interface, once a frame before all updates.</summary>
internal sealed class UiPointer
{
    private static readonly PerGame<UiPointer> _current = new(() => new UiPointer());

    private readonly PointerEvent _pointer = new();
    /// <summary>
    /// The graphic that was hit itself, not a handler: the search for a drag starts here, even when
    /// the touch has since moved elsewhere.
    /// </summary>
    private GameObject? _touched;
    private GameObject? _entered;
    private GameObject? _pressed;
    private GameObject? _clickable;
    private GameObject? _dragged;

    public static void Run()
    {
        var self = _current.Value;
        if (Input.Wheel != 0)
            self.Turn(Input.Wheel);
        if (Input.SteadyTouch is { } touch)
            self.Take(touch);
    }

    private void Turn(float notches)
    {
        var below = DrawOrder.Current.Hit(Input.Pointer, out var camera);
        _pointer.Press(Input.Pointer, camera);
        _pointer.Wheel = notches;
        Send<IPointerWheel>(Find<IPointerWheel>(below?.gameObject), static (part, pointer) => part.OnPointerWheel(pointer));
        // The event is reused for the touch that may follow in the same run, which must not see
        // these notches.
        _pointer.Wheel = 0;
    }

    private void Take(Touch touch)
    {
        var below = DrawOrder.Current.Hit(touch.Position, out var camera)?.gameObject;
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                _pointer.Press(touch.Position, camera);
                InputField.TouchBegan(below);
                Enter(below);
                Press(below);
                break;
            case TouchPhase.Moved:
                _pointer.MoveTo(touch.Position);
                Enter(below);
                Drag();
                break;
            case TouchPhase.Stationary:
                // Moving to the same place sets Delta to zero, and Enter still has to look, since
                // the interface can move below a resting touch.
                _pointer.MoveTo(touch.Position);
                Enter(below);
                break;
            case TouchPhase.Ended:
                _pointer.MoveTo(touch.Position);
                Release(Find<IPointerClick>(below));
                break;
            case TouchPhase.Cancelled:
                // Without a clicked object no click is sent, but the up, the end of a drag and the
                // exit still are.
                Release(null);
                break;
        }
    }

    private void Enter(GameObject? below)
    {
        var target = Find<IPointerEnter>(below);
        if (ReferenceEquals(target, _entered))
            return;
        Send<IPointerExit>(_entered, static (part, pointer) => part.OnPointerExit(pointer));
        _entered = target;
        Send<IPointerEnter>(_entered, static (part, pointer) => part.OnPointerEnter(pointer));
    }

    private void Press(GameObject? below)
    {
        _touched = below;
        // Only the nearest drag handler is asked. If it catches the touch, nothing is pressed or
        // clickable, yet a drag can still begin because _touched is already set.
        if (Find<IPointerDrag>(below)?.GetComponent<IPointerDrag>()!.Catch(below!) ?? false)
            return;
        _clickable = Find<IPointerClick>(below);
        _pressed = Find<IPointerDown>(below);
        Send<IPointerDown>(_pressed, static (part, pointer) => part.OnPointerDown(pointer));
    }

    private void Drag()
    {
        // While nobody accepts the drag, each further move asks again, and the press and the click
        // stay possible.
        if (_dragged is null && _pointer.Way != default)
        {
            _dragged = FindDragged();
            if (_dragged is null)
                return;
            _clickable = null;
            // An object that loses the touch to a drag gets its up now. One that is dragged itself
            // stays pressed until the release.
            if (!ReferenceEquals(_pressed, _dragged))
                Lift();
            Send<IPointerDrag>(_dragged, static (part, pointer) => part.OnDragBegin(pointer));
        }
        Send<IPointerDrag>(_dragged, static (part, pointer) => part.OnDrag(pointer));
    }

    private GameObject? FindDragged()
    {
        // An object that declines passes the question to the next drag handler above it.
        for (var at = Find<IPointerDrag>(_touched); at is not null; at = Find<IPointerDrag>(at.transform.Parent?.gameObject))
        {
            if (at.GetComponent<IPointerDrag>()!.AcceptsDrag(_pointer))
                return at;
        }
        return null;
    }

    private void Lift()
    {
        var target = _pressed;
        // Cleared before the call, so that the up is sent once for each press, be it from Drag or
        // from Release.
        _pressed = null;
        Send<IPointerUp>(target, static (part, pointer) => part.OnPointerUp(pointer));
    }

    private void Release(GameObject? clicked)
    {
        // A click may load a scene or open what takes the next touch: all is told and forgotten before it.
        var (hit, drag) = (_clickable is not null && ReferenceEquals(clicked, _clickable) ? clicked : null, _dragged);
        (_touched, _clickable, _dragged) = (null, null, null);
        // The order is up, end of drag, exit, click. The click counts only if the touch ends over
        // the same click handler on which it began.
        Lift();
        Send<IPointerDrag>(drag, static (part, pointer) => part.OnDragEnd(pointer));
        Enter(null);
        Send<IPointerClick>(hit, static (part, pointer) => part.OnPointerClick(pointer));
    }

    private static GameObject? Find<T>(GameObject? from) where T : class
    {
        // The search begins with the object itself; null, for a touch over nothing, gives null.
        for (var at = from?.transform; at is not null; at = at.Parent)
        {
            foreach (var component in at.gameObject.ComponentList)
            {
                if (component is T && component.IsActiveAndEnabled && !component.IsDestroyed)
                    return at.gameObject;
            }
        }
        return null;
    }

    private void Send<T>(GameObject? target, Action<T, PointerEvent> call) where T : class
    {
        // The count is read anew in each step because a handler may add or remove components. For
        // a null target the comparison is false and nothing is called.
        for (var i = 0; i < target?.ComponentList.Count; i++)
        {
            var component = target.ComponentList[i];
            if (component is not T part || component.IsDestroyed || !component.IsActiveAndEnabled)
                continue;
            // A handler that throws is logged, and the remaining handlers and the steps after this
            // call still run.
            try
            {
                call(part, _pointer);
            }
            catch (Exception fault)
            {
                Log.Error($"{component}: {fault}");
            }
        }
    }
}
