using System.Numerics;

namespace Engine.Desktop;

public sealed partial class DesktopHost : IWindowEvents
{
    private (int Width, int Height) size;
    private bool isAway;
    private bool isDrawingNeeded;

    /// <summary>While a script plays, the real hands are ignored.</summary>
    private bool IsPlayedByScript => script is { IsPlaying: true };

    void IWindowEvents.PointerChanged(long pointer, TouchPhase phase, Vector2 position)
    {
        if (!IsPlayedByScript)
            this.pointer.Change(pointer, phase, position);
    }

    void IWindowEvents.WheelTurned(float notches) => Input.Scroll(notches);

    void IWindowEvents.KeyPressed(Key key, KeyModifiers modifiers, bool isRepeated)
    {
        if (key == Key.F11 || (key == Key.Enter && modifiers.HasFlag(KeyModifiers.Alt)))
        {
            if (!isRepeated)
                ToggleFullScreen();
        }
        else if (modifiers.HasFlag(KeyModifiers.Command))
        {
            if (key == Key.V)
                Input.Type(Device.Clipboard);
        }
        else if (key != Key.None && (!isRepeated || IsForEditing(key)))
        {
            Input.Press(key);
        }
    }

    /// <summary>These go on while they are held.</summary>
    private static bool IsForEditing(Key key) => key is Key.Backspace or Key.Delete or Key.Left or Key.Right or Key.Up or Key.Down;

    private void ToggleFullScreen()
    {
        place = window.GetPlace(place);
        window.IsFullScreen = !window.IsFullScreen;
    }

    void IWindowEvents.TextTyped(string text) => Input.Type(text);

    void IWindowEvents.FocusChanged(bool isFocused)
    {
        if (IsPlayedByScript || isAway == !isFocused)
            return;
        isAway = !isFocused;
        if (isAway)
        {
            pointer.Cancel();
            game.Focus(false);
            game.Pause(true);
        }
        else
        {
            game.Pause(false);
            game.Focus(true);
        }
    }

    void IWindowEvents.DrawingNeeded()
    {
        isDrawingNeeded = true;
        TakeSize();
    }

    void IWindowEvents.CloseRequested() => game.Quit();

    private void TakeSize()
    {
        size = window.PixelSize;
        pointer.Height = size.Height;
        renderer!.Resize(size.Width, size.Height);
        sprites.Fit(PixelsPerDesignPixel);
    }
}
