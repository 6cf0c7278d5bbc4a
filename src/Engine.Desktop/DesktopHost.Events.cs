using System.Numerics;

namespace Engine.Desktop;

public sealed partial class DesktopHost : IWindowEvents
{
    private (int Width, int Height) _size;
    private bool _isAway;
    private bool _isDrawingNeeded;

    /// <summary>While a script plays, the real hands are ignored.</summary>
    private bool IsPlayedByScript => _script is { IsPlaying: true };

    void IWindowEvents.PointerChanged(long pointer, TouchPhase phase, Vector2 position)
    {
        if (IsPlayedByScript)
            return;
        var wasComposing = Input.IsComposing;
        _pointer.Change(pointer, phase, position);
        if (wasComposing && !Input.IsComposing)
            _window.RestartText();
    }

    void IWindowEvents.WheelTurned(float notches) => Input.Scroll(notches);

    void IWindowEvents.KeyPressed(Key key, KeyModifiers modifiers, bool isRepeated)
    {
        // At these keys an input method ends what it composes, but on X11 SDL lets no text through while they are held.
        if (modifiers != 0)
            Input.RecoverComposition();
        if (key == Key.F11 || (key == Key.Enter && modifiers.HasFlag(KeyModifiers.Alt)))
        {
            if (!isRepeated)
                _window.ToggleFullScreen();
        }
        else if (modifiers.HasFlag(KeyModifiers.Command))
        {
            if (key == Key.V)
                Input.Type(Device.Clipboard.Replace("\b", ""));
            else if (key == Key.A)
                Input.Press(Key.SelectAll);
        }
        else if (key != Key.None && (!isRepeated || IsForEditing(key)))
        {
            Input.Press(key);
        }
    }

    /// <summary>These go on while they are held.</summary>
    private static bool IsForEditing(Key key) => key is Key.Backspace or Key.Delete or Key.Left or Key.Right or Key.Up or Key.Down;

    void IWindowEvents.TextTyped(string text) => Input.Commit(text);

    void IWindowEvents.TextComposed(string text)
    {
        // After a tap beside the field, text input goes on until the tap ends.
        if (InputField.FocusedArea is not null)
            Input.Compose(text);
    }

    void IWindowEvents.FocusChanged(bool isFocused)
    {
        if (IsPlayedByScript || _isAway == !isFocused)
            return;
        _isAway = !isFocused;
        if (_isAway)
        {
            Input.EndComposition();
            _pointer.Cancel();
            _game.Focus(false);
            _game.Pause(true);
        }
        else
        {
            _lastFrame = RealTime();
            _sound?.Open();
            _game.Pause(false);
            _game.Focus(true);
        }
    }

    void IWindowEvents.DrawingNeeded()
    {
        _isDrawingNeeded = true;
        TakeSize(_window.PixelSize);
    }

    void IWindowEvents.DraggedOn()
    {
        // Some calls of the system let the player drag the window before they come back.
        if (_isInFrame || _game.IsQuitting)
            return;
        ((IWindowEvents)this).FocusChanged(_window.HasFocus);
        TakeSize(_window.PixelSize);
        RunFrame();
    }

    void IWindowEvents.SoundDeviceFound()
    {
        if (!_isAway)
            _sound?.Open();
    }

    void IWindowEvents.CloseRequested() => _game.Quit();

    private void TakeSize((int Width, int Height) size)
    {
        _size = size;
        _pointer.Height = size.Height;
        _renderer?.Resize(size.Width, size.Height);
        // A wide window shows its boards larger.
        _sprites.Fit(UiView.PixelRatio * (size.Width > size.Height ? 1.6f : 1));
    }
}
