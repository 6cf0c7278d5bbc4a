/*
 * Builds the objects and animation clips of the three lights and of the bird. LampTemplate makes a
 * foot with a body on it and the clips, while its subclasses supply the two drawings and may
 * replace the switch clip or add children. The clips bear the names of the triggers that Lamp and
 * ParkLight set, so both sides must change together.
 */
using Engine;

namespace Nimbril;

/// <summary>A lamp on a pole. It bends and squashes about its foot.</summary>
internal abstract class LampTemplate(string offDrawing, string onDrawing) : EntityTemplate(null)
{
    protected const string Body = "Body";
    protected const string Foot = "Foot";

    private const float FootY = -0.42f;

    protected Sprite? Off => Resources.Load<Sprite>(offDrawing);

    protected Sprite? On => Resources.Load<Sprite>(onDrawing);

    public override void Build(GameObject root)
    {
        // The foot lies 0.42 below the root and the body 0.42 above the foot, so the picture stays
        // centred on the root while scale and angle work from the foot.
        AddSprite(root.Child(Foot).At(0, FootY), Body, offDrawing).gameObject.At(0, -FootY);
        // The removal clip starts from the lit drawing because lamps are removed only when all are
        // on. It shrinks to nothing at 0.45, just before Lamp.DisappearDuration ends at 0.5.
        root.With<Animator>(animator => animator.Clips.AddRange(
        [
            new Clip("Reset") { { Body, (0, Off) } },
            CreateSwitch("On", Off, On),
            CreateSwitch("Off", On, Off),
            CreateIdle("OnIdle", On),
            CreateIdle("OffIdle", Off),
            new Clip("Removed")
            {
                { Body, (0, On) },
                { Foot, ClipProperty.ScaleX, "0:1 0.12:1.2 0.26:0.85 0.45:0" },
                { Foot, ClipProperty.ScaleY, "0:1 0.12:0.8 0.26:1.25 0.45:0" },
            },
        ]));
    }

    /// <summary>
    /// Shows the new drawing at once, flickers back to the old one at 0.06 and settles at 0.14. The
    /// foot comes to rest at 0.5, which is StreetLight.ChangeDuration.
    /// </summary>
    protected virtual Clip CreateSwitch(string name, Sprite? from, Sprite? to) => new(name)
    {
        { Body, (0, to), (0.06f, from), (0.14f, to) },
        { Foot, ClipProperty.ScaleY, "0:1 0.1:0.85 0.24:1.14 0.38:0.97 0.5:1" },
    };

    /// <summary>
    /// The sway is back at angle 0 at 1.7, within the shortest IdleDuration of 1.75, so the next
    /// wait begins after it has ended.
    /// </summary>
    private static Clip CreateIdle(string name, Sprite? picture) => new(name)
    {
        { Body, (0, picture) },
        { Foot, ClipProperty.Angle, "0:0 0.3:4 0.75:-4 1.2:2 1.7:0" },
    };
}

[Template("Entities/StreetLight")]
internal sealed class StreetLightTemplate() : LampTemplate("objects/street-light-off", "objects/street-light-on");

[Template("Entities/TrafficLight")]
internal sealed class TrafficLightTemplate() : LampTemplate("objects/traffic-light-red", "objects/traffic-light-green")
{
    /// <summary>
    /// Goes dark between the colours: the old one shows from 0.15 to 0.3, the new one from 0.5. The
    /// foot rests at 0.95, within TrafficLight.ChangeDuration of 1.3.
    /// </summary>
    protected override Clip CreateSwitch(string name, Sprite? from, Sprite? to)
    {
        var dark = Resources.Load<Sprite>("objects/traffic-light-off");
        return new Clip(name)
        {
            { Body, (0, dark), (0.15f, from), (0.3f, dark), (0.5f, to) },
            { Foot, ClipProperty.ScaleY, "0:1 0.1:0.9 0.25:1 0.48:0.88 0.62:1.15 0.8:0.97 0.95:1" },
        };
    }
}

[Template("Entities/ParkLight")]
internal sealed class ParkLightTemplate() : LampTemplate("objects/park-light-off", "objects/park-light-on")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        // A child of the root and not of the foot, so it stays still while the lamp bends.
        // ParkLight finds it by this name.
        root.Child("Perch").At(0, 0.68f);
    }
}

[Template("Entities/Bird")]
internal sealed class BirdTemplate() : EntityTemplate(null)
{
    private const string Hop = "Hop";
    private const string Wing = "Wing";

    public override void Build(GameObject root)
    {
        var figure = root.Child("Figure");
        // The drawings look right.
        var mirrored = figure.Child("Mirror");
        // Turns the bird to the left at rest. As the hop and the wing lie below this node, their
        // angles and offsets are mirrored with it.
        mirrored.transform.LocalScale = new(-1, 1, 1);
        var hop = mirrored.Child(Hop);
        AddSprite(hop, "Body", "objects/bird");
        AddSprite(hop, Wing, "objects/bird-wing", order: 1).gameObject.At(0.04f, 0.26f);
        // FlyStart ends at a height of 1.1 and FlyEnd starts there, so they join without a jump.
        // The wing beat starts and ends at -75 and can repeat the same way.
        figure.With<Figure>(static figure => figure.Clips.AddRange(
        [
            new Clip(AnimationNames.Idle)
            {
                { Hop, ClipProperty.Y, "0:0 0.12:0.12 0.24:0 0.8:0" },
                { Hop, ClipProperty.Angle, "0:0 0.3:0 0.42:-28 0.52:-6 0.62:-28 0.8:0" },
            },
            new Clip(AnimationNames.FlyStart) { { Hop, ClipProperty.ScaleY, "0:1 0.05:0.75 0.1:1.1" } },
            new Clip(AnimationNames.Flying)
            {
                { Wing, ClipProperty.Angle, "0:-75 0.08:45 0.16:-75" },
                { Wing, ClipProperty.Scale, "0:1.4" },
            },
            new Clip(AnimationNames.FlyEnd) { { Hop, ClipProperty.ScaleY, "0:1.1 0.06:0.8 0.12:1" } },
        ]));
        root.With<SortingGroup>().With<Bird>();
    }
}
