using System.Numerics;

namespace Engine.Desktop;

/// <summary>Called by the window when something happens to it. Positions are in pixels from its upper left corner.</summary>
internal interface IWindowEvents
{
    /// <param name="pointer"><see cref="PointerInput.Mouse"/> or a finger.</param>
    void PointerChanged(long pointer, TouchPhase phase, Vector2 position);

    void WheelTurned(float notches);

    void KeyPressed(Key key, KeyModifiers modifiers, bool isRepeated);

    void TextTyped(string text);

    /// <summary>An input method may still change it; empty when it is done.</summary>
    void TextComposed(string text);

    void FocusChanged(bool isFocused);

    /// <summary>Its content is lost or its size has changed.</summary>
    void DrawingNeeded();

    /// <summary>
    /// The player still drags the window or its edge. Windows and macOS hold back all else until he lets go, so the next picture must be
    /// drawn from here.
    /// </summary>
    void DraggedOn();

    /// <summary>It was plugged in, or has woken up.</summary>
    void SoundDeviceFound();

    void CloseRequested();
}

[System.Flags]
internal enum KeyModifiers
{
    None = 0,
    Alt = 1,

    /// <summary>The one that goes with shortcuts: Control, on a Mac Command.</summary>
    Command = 2,
}
