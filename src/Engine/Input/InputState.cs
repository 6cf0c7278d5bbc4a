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
    private readonly Queue<Touch> _touches = new();
    private readonly Queue<Key> _newKeys = new();
    private readonly HashSet<Key> _pressed = [];
    private readonly List<char> _newText = [];
    private readonly SteadyHand _hand = new();
    private string _newComposition = "";
    private string _takenComposition = "";
    private float _newWheel;

    public Touch? Touch { get; private set; }

    /// <summary>The same by a hand that doesn't tremble.</summary>
    public Touch? SteadyTouch { get; private set; }

    public IReadOnlySet<Key> Pressed => _pressed;

    public string Text { get; private set; } = "";

    /// <summary>What an input method makes of the keys so far. It types it when the player agrees.</summary>
    public string Composition { get; private set; } = "";

    public float Wheel { get; private set; }

    /// <summary>Where the pointer is, pressed or not.</summary>
    public Vector2 Pointer { get; private set; }

    public void Down(Vector2 position)
    {
        EndComposition();
        _touches.Enqueue(new Touch(TouchPhase.Began, position));
    }

    public void Move(Vector2 position) => _touches.Enqueue(new Touch(TouchPhase.Moved, position));

    public void Up(Vector2 position) => _touches.Enqueue(new Touch(TouchPhase.Ended, position));

    /// <summary>The system took the touch away: nothing was clicked.</summary>
    public void Cancel() => _touches.Enqueue(new Touch(TouchPhase.Cancelled, Pointer));

    /// <summary>Enter and Backspace are also typed, so that they keep their place among the letters.</summary>
    public void Press(Key key)
    {
        // Some systems also tell of the keys that an input method takes for itself.
        if (IsComposing)
            return;
        _takenComposition = "";
        _newKeys.Enqueue(key);
        if (key is Key.Enter or Key.Backspace)
            Type(key == Key.Enter ? "\n" : "\b");
    }

    public void Type(string text) => _newText.AddRange(text);

    public bool IsComposing => _newComposition.Length > 0;

    public void Compose(string text)
    {
        _newComposition = text;
        if (IsComposing)
            _takenComposition = "";
    }

    /// <summary>The player sees it and takes it for typed. Some input methods then type it, too, and others forget it.</summary>
    public void EndComposition()
    {
        if (!IsComposing)
            return;
        Type(_newComposition);
        (_takenComposition, _newComposition) = (_newComposition, "");
    }

    /// <summary>For a system that has dropped what the input method typed: it seems to have been taken back.</summary>
    public void RecoverComposition()
    {
        if (IsComposing || _newText.Count > 0)
            return;
        Compose(Composition);
        EndComposition();
    }

    /// <summary>Types what a key or an input method has made.</summary>
    public void Commit(string text)
    {
        if (text != _takenComposition)
            Type(text);
        _takenComposition = "";
    }

    /// <summary>Notches; up is positive.</summary>
    public void Scroll(float notches) => _newWheel += notches;

    internal void BeginFrame()
    {
        _pressed.Clear();
        while (_newKeys.TryDequeue(out var key))
            _pressed.Add(key);
        if (_newText.Count > 0 || Text.Length > 0)
            Text = _newText.Count > 0 ? new string([.. _newText]) : "";
        _newText.Clear();
        Composition = _newComposition;
        (Wheel, _newWheel) = (_newWheel, 0);
        Touch = NextTouch();
        SteadyTouch = Touch is { } touch ? _hand.Steady(touch) : null;
    }

    private Touch? NextTouch()
    {
        var isDown = Touch is { Phase: TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary };
        Touch? result = isDown ? new Touch(TouchPhase.Stationary, Pointer) : null;
        while (_touches.TryDequeue(out var next))
        {
            var moves = next.Phase == TouchPhase.Moved;
            var moved = next.Position != Pointer;
            Pointer = next.Position;
            // Moving without a press only moves the pointer; a second press or a release of nothing can't be.
            if (next.Phase == TouchPhase.Began == isDown || (moves && !moved))
                continue;
            result = next;
            if (!moves || _touches.TryPeek(out var following) && following.Phase != TouchPhase.Moved)
                return result;
        }
        return result;
    }
}
