using Engine;

namespace MatchThree;

/// <summary>Two power-ups circle each other before they go off, or one hangs below a propeller.</summary>
public sealed class CombineAnimationController : Component
{
    /// <summary>Of those that don't loop.</summary>
    public const float Duration = 0.7f;

    private const string First = "first";
    private const string Second = "second";

    private static readonly Clip[] _clips =
    [
        Carry("Drone_Rocket_1"), Carry("Drone_Bomb"), Circle("Bomb_Bomb", ClipProperty.X, 2.1f),
        Circle("Bomb_Rocket_1", ClipProperty.X, 1.7f), Circle("Bomb_Rocket_2", ClipProperty.Y, 1.7f),
        Circle("Rainbown_Rainbow", ClipProperty.X, 2.4f),
    ];

    private IAnimationController _animationController = null!;
    private SpriteRenderer _first = null!;
    private SpriteRenderer _second = null!;

    internal void Build()
    {
        (_first, _second) = (AddHolder(First), AddHolder(Second));
        gameObject.With<Figure>(static figure => figure.Clips.AddRange(_clips));
        _animationController = AnimationController.Create(gameObject);
        // Each event is the moment at which one passes behind the other.
        _animationController.AddListener(_ => (_first.SortingOrder, _second.SortingOrder) = (_second.SortingOrder, _first.SortingOrder));
    }

    private SpriteRenderer AddHolder(string name) => gameObject.Child(name).Child("picture").AddComponent<SpriteRenderer>();

    /// <param name="direction">Of the circling, and of a rocket.</param>
    public void Init(ItemType first, ItemType second, Direction direction)
    {
        (_first.Sprite, _first.SortingOrder) = (Config.GetTargetSprite(first), 7);
        (_second.Sprite, _second.SortingOrder) = (Config.GetTargetSprite(second), 6);
        _second.transform.LocalAngle = second == ItemType.Rocket && direction == Direction.Up ? 90 : 0;
        _animationController.PlayAnimation((first, second) switch
        {
            (ItemType.Propeller, ItemType.Rocket) => "Drone_Rocket_1",
            (ItemType.Propeller, _) => "Drone_Bomb",
            (ItemType.LightBall, _) => "Rainbown_Rainbow",
            (_, ItemType.Rocket) => direction == Direction.Up ? "Bomb_Rocket_2" : "Bomb_Rocket_1",
            _ => "Bomb_Bomb",
        });
    }

    private static Clip Carry(string name) => new(name, loops: true)
    {
        { First, ClipProperty.Angle, "linear 0:0 0.6:-720" },
        { First, ClipProperty.Y, "0:0.4 0.6:0.4" },
        { Second, ClipProperty.Y, "0:-0.25 0.6:-0.25" },
        { Second, ClipProperty.Angle, "0:-10 0.3:10 0.6:-10" },
    };

    private static Clip Circle(string name, ClipProperty axis, float size) => new(name)
    {
        { First, axis, "0:0 0.12:-0.65 0.3:0.6 0.45:-0.45 0.57:0.3 0.7:0" },
        { Second, axis, "0:0 0.12:0.65 0.3:-0.6 0.45:0.45 0.57:-0.3 0.7:0" },
        { First, ClipProperty.Scale, Curve.Smooth((0, 1), (0.55f, 1.4f), (Duration, size)) },
        { Second, ClipProperty.Scale, Curve.Smooth((0, 1), (0.55f, 1.4f), (Duration, size)) },
        { 0.3f, "Pass" }, { 0.45f, "Pass" }, { 0.57f, "Pass" },
    };
}
