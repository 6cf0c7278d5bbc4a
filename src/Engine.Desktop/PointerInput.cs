using System.Numerics;

namespace Engine.Desktop;

/// <summary>
/// Makes one touch of the mouse and all fingers: whichever goes down first has it until it lifts, the others are
/// ignored.
/// </summary>
internal sealed class PointerInput(InputState input)
{
    public const long Mouse = long.MinValue;

    private long? _holder;

    /// <summary>Of the drawing area, in pixels.</summary>
    public float Height { get; set; }

    /// <param name="position">In pixels from the upper left corner.</param>
    public void Change(long pointer, TouchPhase phase, Vector2 position)
    {
        var place = new Vector2(position.X, Height - position.Y);
        var isHolder = _holder == pointer;
        switch (phase)
        {
            case TouchPhase.Began when _holder is null:
                _holder = pointer;
                input.Down(place);
                break;
            case TouchPhase.Moved when isHolder || (_holder is null && pointer == Mouse):
                input.Move(place);
                break;
            case TouchPhase.Ended when isHolder:
                _holder = null;
                input.Up(place);
                break;
            case TouchPhase.Cancelled when isHolder:
                Cancel();
                break;
        }
    }

    /// <summary>The touch ends without a click, if there is one.</summary>
    public void Cancel()
    {
        if (_holder is null)
            return;
        _holder = null;
        input.Cancel();
    }
}
