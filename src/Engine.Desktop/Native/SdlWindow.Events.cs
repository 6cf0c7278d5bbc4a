using System;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

public sealed unsafe partial class SdlWindow
{
    private IWindowEvents? _listener;
    private ExceptionDispatchInfo? _fault;

    internal bool HasFocus
    {
        get
        {
            // Some systems leave the focus on a minimized window.
            const SDL_WindowFlags Both = SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
            return (SDL_GetWindowFlags(_window) & Both) == SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS;
        }
    }

    /// <summary>Hands over all that has happened since the last call.</summary>
    internal void TakeEvents(IWindowEvents listener)
    {
        _listener = listener;
        SDL_Event item;
        while (SDL_PollEvent(&item))
            Tell(listener, item);
        _fault?.Throw();
    }

    /// <summary>Is called at once, in the middle of <see cref="SDL_PollEvent"/>.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint self, SDL_Event* item)
    {
        if (item->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && item->window.data1 == 1)
            ((SdlWindow)GCHandle.FromIntPtr(self).Target!).TellDraggedOn();
        return true;
    }

    /// <summary>A fault must not reach the native caller.</summary>
    private void TellDraggedOn()
    {
        try
        {
            _listener?.DraggedOn();
        }
        catch (Exception fault)
        {
            _fault = ExceptionDispatchInfo.Capture(fault);
        }
    }

    /// <summary>Sleeps until something happens; false when the time is over before.</summary>
    internal static bool WaitForEvents(double seconds) => SDL_WaitEventTimeout(null, (int)(seconds * 1000));

    private void Tell(IWindowEvents listener, in SDL_Event item)
    {
        switch (item.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                listener.CloseRequested();
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                listener.FocusChanged(HasFocus);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                listener.DrawingNeeded();
                break;

            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                listener.SoundDeviceFound();
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                listener.PointerChanged(PointerInput.Mouse, TouchPhase.Moved, FromDesktop(item.motion.x, item.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when item.button.Button == SDLButton.SDL_BUTTON_LEFT:
                listener.PointerChanged(PointerInput.Mouse, TouchPhase.Began, FromDesktop(item.button.x, item.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when item.button.Button == SDLButton.SDL_BUTTON_LEFT:
                listener.PointerChanged(PointerInput.Mouse, TouchPhase.Ended, FromDesktop(item.button.x, item.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                listener.WheelTurned(item.wheel.y);
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                TellFinger(listener, TouchPhase.Began, item.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                TellFinger(listener, TouchPhase.Moved, item.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                TellFinger(listener, TouchPhase.Ended, item.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TellFinger(listener, TouchPhase.Cancelled, item.tfinger);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                listener.KeyPressed(ToKey(item.key.key), ToModifiers(item.key.mod), item.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                listener.TextTyped(item.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                listener.TextComposed(item.edit.GetText() ?? "");
                break;
        }
    }

    private Vector2 FromDesktop(float x, float y) => new Vector2(x, y) * PixelDensity;

    private void TellFinger(IWindowEvents listener, TouchPhase phase, in SDL_TouchFingerEvent finger)
    {
        var (width, height) = PixelSize;
        listener.PointerChanged((long)finger.fingerID, phase, new Vector2(finger.x * width, finger.y * height));
    }

    private static KeyModifiers ToModifiers(SDL_Keymod held)
    {
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((held & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0) | ((held & command) != 0 ? KeyModifiers.Command : 0);
    }

    private static Key ToKey(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(code - SDL_Keycode.SDLK_F1),
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(code - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.D0 + (int)(code - SDL_Keycode.SDLK_0),
        _ => Key.None,
    };
}
