using System.Numerics;
using Engine;
using Nimbril;

// What the finger does outside the interface's own controls, with its place in pixels, while the gate is open.
public sealed partial class UserInput
{
    private static readonly PerGame<Touches> _touches = new(() => new Touches());

    public static event Callback<Vector2>? OnPointerDown
    {
        add => _touches.Value.Down += value;
        remove => _touches.Value.Down -= value;
    }

    public static event Callback<Vector2>? OnPointerDrag
    {
        add => _touches.Value.Drag += value;
        remove => _touches.Value.Drag -= value;
    }

    public static event Callback<Vector2>? OnStationary
    {
        add => _touches.Value.Stationary += value;
        remove => _touches.Value.Stationary -= value;
    }

    public static event Callback<Vector2>? OnPointerUp
    {
        add => _touches.Value.Up += value;
        remove => _touches.Value.Up -= value;
    }

    public static bool IsPointerOverGameObject() => Input.IsOverUi;

    /// <summary>Once a frame.</summary>
    internal static void Update()
    {
        if (Enabled && Input.SteadyTouch is { } touch)
            _touches.Value.Get(touch.Phase)?.Invoke(touch.Position);
    }

    private sealed class Touches
    {
        public Callback<Vector2>? Down { get; set; }

        public Callback<Vector2>? Drag { get; set; }

        public Callback<Vector2>? Stationary { get; set; }

        public Callback<Vector2>? Up { get; set; }

        public Callback<Vector2>? Get(TouchPhase phase) => phase switch
        {
            TouchPhase.Began => Down,
            TouchPhase.Moved => Drag,
            TouchPhase.Stationary => Stationary,
            TouchPhase.Ended => Up,
            _ => null,
        };
    }
}
