/*
 * Builds the object of a car: a sorting group, a child with the picture, and an animator with its
 * clips. Most of the motion is written as pairs of time and value that shift, turn or scale that
 * child. Car starts the clips by triggers of the same names, so a renamed clip must be renamed
 * there too. Clips with a successor fall back to Normal, looping ones run until another is asked
 * for, and Matching ends at scale 0. Drive adds three clips for each of the four directions.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Car")]
internal sealed class CarTemplate() : GroupedTemplate("vehicles/car-right:none")
{
    /// <summary>
    /// Must match the name that EntityTemplate.Build gives the child, as the clips find it by this.
    /// </summary>
    private const string Body = "Body";

    /// <summary>Shared by all cars.</summary>
    private readonly Clip[] _clips =
    [
        new Clip("Normal", loops: true, fade: 0.1f)
        {
            { Body, ClipProperty.X, "0:0" },
            { Body, ClipProperty.Y, "0:0" },
            { Body, ClipProperty.Angle, "0:0" },
            { Body, ClipProperty.ScaleX, "0:1" },
            { Body, ClipProperty.ScaleY, "0:1" },
        },
        new Clip("Idle1", then: "Normal")
        {
            { Body, ClipProperty.Y, "0:0 0.15:0 0.3:0.16 0.45:0 0.8:0" },
            { Body, ClipProperty.ScaleX, "0:1 0.12:1.08 0.3:0.95 0.48:1.08 0.65:1 0.8:1" },
            { Body, ClipProperty.ScaleY, "0:1 0.12:0.9 0.3:1.06 0.48:0.9 0.65:1 0.8:1" },
        },
        new Clip("Idle2", then: "Normal")
        {
            { Body, ClipProperty.Angle, "0:0 0.15:5 0.35:-5 0.55:4 0.75:-2 0.9:0" },
        },
        new Clip("Wrong", then: "Normal")
        {
            { Body, ClipProperty.Angle, "0:0 0.08:7 0.2:-7 0.32:6 0.44:-5 0.56:2 0.667:0" },
        },
        new Clip("Ready", loops: true, fade: 0.08f)
        {
            { Body, ClipProperty.Y, "0:0 0.12:0.09 0.24:0" },
            { Body, ClipProperty.ScaleX, "0:1.05 0.12:0.97 0.24:1.05" },
            { Body, ClipProperty.ScaleY, "0:0.95 0.12:1.04 0.24:0.95" },
        },
        new Clip("Hint", loops: true, fade: 0.1f)
        {
            { Body, ClipProperty.ScaleX, "0:1 0.35:1.1 0.7:1" },
            { Body, ClipProperty.ScaleY, "0:1 0.35:1.1 0.7:1" },
        },
        new Clip("Matching")
        {
            { Body, ClipProperty.Y, "0:0 0.1:0.14 0.2:0.1" },
            { Body, ClipProperty.ScaleX, "0:1 0.06:1.1 0.14:0.95 0.2:1.15 0.28:0" },
            { Body, ClipProperty.ScaleY, "0:1 0.06:0.88 0.14:1.1 0.2:1.15 0.28:0" },
        },
        new Clip("Deploy", then: "Normal")
        {
            { Body, ClipProperty.ScaleX, "0:0.6 0.1:1.1 0.18:1" },
            { Body, ClipProperty.ScaleY, "0:0.6 0.1:1.1 0.18:1" },
        },
        .. Drive(Direction.Left, -1), .. Drive(Direction.Right, 1), .. Drive(Direction.Up, 1), .. Drive(Direction.Down, -1),
    ];

    /// <summary>Long while it drives; pressed together where it stops, and pushed on a little by the one behind.</summary>
    /// <param name="way">Along the axis, where it drives to.</param>
    private static Clip[] Drive(Direction direction, int way)
    {
        // Length is the scale along the way and width the one across it. A car driving up is thus
        // stretched to 1.06 in Y and narrowed to 0.97 in X, while one driving right has these
        // swapped.
        var (place, length, width) = direction.IsHorizontal()
            ? (ClipProperty.X, ClipProperty.ScaleX, ClipProperty.ScaleY)
            : (ClipProperty.Y, ClipProperty.ScaleY, ClipProperty.ScaleX);
        (string, int) when = (nameof(Triggers.Direction), (int)direction);
        // The names repeat for each direction, and the condition picks the right one. Drive and
        // Stop go by the car's own direction, Pushed by the number that PlayPushed sets, since the
        // push may come from a car that faces another way. To the left, way is -1, so Stop shifts
        // the body to -0.05 and back, and Pushed to -0.03, then 0.01, then 0.
        return
        [
            new Clip("Drive", loops: true, fade: 0.1f, when: when) { { Body, length, "0:1.06" }, { Body, width, "0:0.97" } },
            new Clip("Stop", then: "Normal", when: when)
            {
                { Body, place, Curve.Smooth((0, 0), (0.05f, 0.05f * way), (0.15f, 0)) },
                { Body, length, "0:1.06 0.05:0.9 0.11:1.04 0.15:1" },
                { Body, width, "0:0.97 0.05:1.07 0.11:0.98 0.15:1" },
            },
            new Clip("Pushed", then: "Normal", when: (Car.Push, (int)direction))
            {
                { Body, place, Curve.Smooth((0, 0), (0.05f, 0.03f * way), (0.1f, -0.01f * way), (0.15f, 0)) },
            },
        ];
    }

    public override void Build(GameObject root)
    {
        // Creates the child that the clips move.
        base.Build(root);
        root.With<Animator>(animator => animator.Clips.AddRange(_clips));
    }
}
