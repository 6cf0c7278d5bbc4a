using Engine;

namespace Nimbril;

[Template("Entities/Car")]
internal sealed class CarTemplate() : GroupedTemplate("vehicles/car-right:none")
{
    private const string Body = "Body";

    /// <summary>Shared by all cars.</summary>
    private readonly Clip[] clips =
    [
        new Clip("Normal", loops: true, fade: 0.1f)
        {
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
    ];

    public override void Build(GameObject root)
    {
        base.Build(root);
        root.With<Animator>(animator => animator.Clips.AddRange(clips));
    }
}
