using System.Collections.Generic;
using System.Numerics;

namespace Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <summary>The one touch: the left mouse button and the first finger are the same to the game.</summary>
/// <param name="Position">In pixels from the lower left corner of the window.</param>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position);

/// <summary>
/// Where a host, a test or a script puts what the player does. One change of the touch and any number of keys are
/// taken a frame, so a press and a release that come together are still seen as two.
/// </summary>
public sealed class InputState
{
    private readonly Queue<Touch> touches = new();
    private readonly Queue<Key> newKeys = new();
    private readonly HashSet<Key> pressed = [];
    private readonly List<char> newText = [];
    private float newWheel;

    public Touch? Touch { get; private set; }

    public IReadOnlySet<Key> Pressed => pressed;

    public string Text { get; private set; } = "";

    public float Wheel { get; private set; }

    /// <summary>Where the pointer is, pressed or not.</summary>
    public Vector2 Pointer { get; private set; }

    public void Down(Vector2 position) => touches.Enqueue(new Touch(TouchPhase.Began, position));

    public void Move(Vector2 position) => touches.Enqueue(new Touch(TouchPhase.Moved, position));

    public void Up(Vector2 position) => touches.Enqueue(new Touch(TouchPhase.Ended, position));

    /// <summary>The system took the touch away: nothing was clicked.</summary>
    public void Cancel() => touches.Enqueue(new Touch(TouchPhase.Cancelled, Pointer));

    public void Press(Key key) => newKeys.Enqueue(key);

    public void Type(string text) => newText.AddRange(text);

    /// <summary>Notches; up is positive.</summary>
    public void Scroll(float notches) => newWheel += notches;

    internal void BeginFrame()
    {
        pressed.Clear();
        while (newKeys.TryDequeue(out var key))
            pressed.Add(key);
        if (newText.Count > 0 || Text.Length > 0)
            Text = newText.Count > 0 ? new string([.. newText]) : "";
        newText.Clear();
        (Wheel, newWheel) = (newWheel, 0);
        Touch = NextTouch();
    }

    private Touch? NextTouch()
    {
        var isDown = Touch is { Phase: TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary };
        Touch? result = isDown ? new Touch(TouchPhase.Stationary, Pointer) : null;
        while (touches.TryDequeue(out var next))
        {
            var moves = next.Phase == TouchPhase.Moved;
            var moved = next.Position != Pointer;
            Pointer = next.Position;
            // Moving without a press only moves the pointer; a second press or a release of nothing can't be.
            if (next.Phase == TouchPhase.Began == isDown || (moves && !moved))
                continue;
            result = next;
            if (!moves || touches.TryPeek(out var following) && following.Phase != TouchPhase.Moved)
                return result;
        }
        return result;
    }
}
