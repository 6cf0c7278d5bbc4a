using System.Numerics;

namespace Engine;

/// <summary>What the player does in this frame.</summary>
public static class Input
{
    private static InputState State => Game.Current.Host.Input;

    /// <summary>Null while nothing touches.</summary>
    public static Touch? Touch => State.Touch;

    /// <summary>
    /// For what can be clicked or scrolled: the touch rests where it began until it has moved further than a hand trembles.
    /// </summary>
    public static Touch? SteadyTouch => State.SteadyTouch;

    public static Vector2 Pointer => State.Pointer;

    /// <summary>
    /// The pointer is over a part of the interface that takes touches. Code that takes touches in the world asks when one begins,
    /// and ignores that one.
    /// </summary>
    public static bool IsOverUi => DrawOrder.Current.Hit(State.Pointer, out _) is not null;

    /// <summary>Went down in this frame.</summary>
    public static bool IsPressed(Key key) => State.Pressed.Contains(key);

    public static bool IsAnyKeyPressed => State.Pressed.Count > 0;

    /// <summary>What was typed in this frame.</summary>
    public static string Text => State.Text;

    /// <summary>What an input method is about to type, as for Japanese, Korean and Chinese.</summary>
    public static string Composition => State.Composition;

    /// <summary>Notches of the wheel in this frame; up is positive.</summary>
    public static float Wheel => State.Wheel;
}
