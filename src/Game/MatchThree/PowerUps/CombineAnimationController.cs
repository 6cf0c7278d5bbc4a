/*
 * Shows two power-ups as pictures on the parts "first" and "second" and moves these parts with
 * clips. Build makes the holders, the figure and its controller, and has to run before Init. Init
 * shows the holder of each type, sets which one is in front, then picks a clip by name and plays
 * it. While a circling clip runs, its events swap the sorting order of the two.
 */
using System;
using Engine;

namespace MatchThree;

public readonly record struct TypeTransformHolder(ItemType Type, SortingGroupShell SortingGroupShell);

/// <summary>Two power-ups circle each other before they go off, or one hangs below a propeller.</summary>
public sealed class CombineAnimationController : Component
{
    /// <summary>Of those that don't loop.</summary>
    public const float Duration = 0.7f;

    private const int UpperLayerIndex = 7;
    private const int LowerLayerIndex = 6;
    private const string First = "first";
    private const string Second = "second";

    /// <summary>
    /// The names have to match those that AnimnameReferencer and Init give. The two Bomb_Rocket
    /// clips differ in their axis, X for the first and Y for the second.
    /// </summary>
    private static readonly Clip[] _clips =
    [
        Carry("Drone_Rocket_1"), Carry("Drone_Bomb"), Circle("Bomb_Bomb", ClipProperty.X, 2.1f),
        Circle("Bomb_Rocket_1", ClipProperty.X, 1.7f), Circle("Bomb_Rocket_2", ClipProperty.Y, 1.7f),
        Circle("Rainbown_Rainbow", ClipProperty.X, 2.4f),
    ];

    private IAnimationController _animationController = null!;
    private SortingGroupShell _primaryHolder = null!;
    private SortingGroupShell _secondaryHolder = null!;

    /// <summary>One for each power-up; only that of the pair is shown.</summary>
    public TypeTransformHolder[] FirstItemHolder { get; private set; } = [];

    public TypeTransformHolder[] SecondItemHolder { get; private set; } = [];

    /// <summary>The second begins in front.</summary>
    public bool InvertSortingOrder { get; set; }

    internal void Build()
    {
        (FirstItemHolder, SecondItemHolder) = (AddHolders(gameObject.Child(First)), AddHolders(gameObject.Child(Second)));
        // The figure has to be there before Create looks for a ClipPlayer; it leads to the
        // controller that can loop, which the Carry clips need.
        gameObject.With<Figure>(static figure => figure.Clips.AddRange(_clips));
        _animationController = AnimationController.Create(gameObject);
        // Each event is the moment at which one passes behind the other.
        _animationController.AddListener(_ => SetOrder(isPrimaryInFront: _primaryHolder.SortingOrder == LowerLayerIndex));
    }

    private static TypeTransformHolder[] AddHolders(GameObject part)
        => Array.ConvertAll([ItemType.Tnt, ItemType.Rocket, ItemType.LightBall, ItemType.Propeller], type =>
        {
            var holder = part.Child($"{type}").With<SortingGroup>();
            holder.Child("picture").AddComponent<SpriteRenderer>().Sprite = Config.GetTargetSprite(type);
            return new TypeTransformHolder(type, holder.AddComponent<SortingGroupShell>());
        });

    /// <param name="animDir">Of the circling.</param>
    /// <param name="rocket">Where a rocket among the two points.</param>
    public void Init(ItemType first, ItemType second, Direction animDir, Direction rocket)
    {
        (_primaryHolder, _secondaryHolder) = (Show(FirstItemHolder, first, rocket), Show(SecondItemHolder, second, rocket));
        // Set anew for each pair, since the three swaps of a circling leave the order reversed.
        SetOrder(isPrimaryInFront: !InvertSortingOrder);
        var name = AnimnameReferencer(first, second);
        // A propeller has to be passed as first, or its clip is neither chosen nor looped. Tnt and
        // Rocket with a vertical swipe get Bomb_Rocket_2 and circle along Y.
        _animationController.PlayAnimations(loop: first == ItemType.Propeller,
            name == "Bomb_Rocket_1" && animDir.IsVertical() ? "Bomb_Rocket_2" : name);
    }

    private static string AnimnameReferencer(ItemType first, ItemType second) => (first, second) switch
    {
        (ItemType.Propeller, ItemType.Rocket) => "Drone_Rocket_1",
        (ItemType.Propeller, _) => "Drone_Bomb",
        (ItemType.LightBall, _) => "Rainbown_Rainbow",
        (_, ItemType.Rocket) => "Bomb_Rocket_1",
        _ => "Bomb_Bomb",
    };

    /// <summary>
    /// The type must be one of the four from AddHolders, as Find gives an empty holder for another.
    /// The angle is written in either case, so that a turn from an earlier pair doesn't remain.
    /// </summary>
    private static SortingGroupShell Show(TypeTransformHolder[] holders, ItemType type, Direction rocket)
    {
        foreach (var holder in holders)
            holder.SortingGroupShell.gameObject.SetActive(holder.Type == type);
        var shown = Array.Find(holders, holder => holder.Type == type).SortingGroupShell;
        shown.transform.LocalAngle = type == ItemType.Rocket && rocket == Direction.Up ? 90 : 0;
        return shown;
    }

    private void SetOrder(bool isPrimaryInFront)
    {
        _primaryHolder.SetSortingOrder(isPrimaryInFront ? UpperLayerIndex : LowerLayerIndex);
        _secondaryHolder.SetSortingOrder(isPrimaryInFront ? LowerLayerIndex : UpperLayerIndex);
    }

    /// <summary>
    /// The first makes two turns per loop, -720 degrees in 0.6 seconds, while the second swings 10
    /// degrees each way below it. The tracks with two equal keys hold the heights.
    /// </summary>
    private static Clip Carry(string name) => new(name, loops: true)
    {
        { First, ClipProperty.Angle, "linear 0:0 0.6:-720" },
        { First, ClipProperty.Y, "0:0.4 0.6:0.4" },
        { Second, ClipProperty.Y, "0:-0.25 0.6:-0.25" },
        { Second, ClipProperty.Angle, "0:-10 0.3:10 0.6:-10" },
    };

    /// <summary>
    /// The two tracks mirror each other: at 0.3 one is at 0.6 and the other at -0.6. The events sit
    /// at such turning points, where the two are apart and a change of order shows least. Both are
    /// back at 0 at 0.7, which has to agree with Duration.
    /// </summary>
    private static Clip Circle(string name, ClipProperty axis, float size) => new(name)
    {
        { First, axis, "0:0 0.12:-0.65 0.3:0.6 0.45:-0.45 0.57:0.3 0.7:0" },
        { Second, axis, "0:0 0.12:0.65 0.3:-0.6 0.45:0.45 0.57:-0.3 0.7:0" },
        { First, ClipProperty.Scale, Curve.Smooth((0, 1), (0.55f, 1.4f), (Duration, size)) },
        { Second, ClipProperty.Scale, Curve.Smooth((0, 1), (0.55f, 1.4f), (Duration, size)) },
        { 0.3f, "Pass" }, { 0.45f, "Pass" }, { 0.57f, "Pass" },
    };
}
