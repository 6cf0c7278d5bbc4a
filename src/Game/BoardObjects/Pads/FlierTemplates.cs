using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Something that comes through the air: drawn as one, above the whole board until it has landed.</summary>
internal abstract class FlierTemplate() : EntityTemplate(null)
{
    protected const string Shadow = "Shadow";

    public sealed override void Build(GameObject root)
    {
        root.With<SortingGroup>(static group => group.SortingLayerId = SortingLayers.EffectID);
        var clips = Draw(root);
        root.With<Animator>(animator => animator.Clips.AddRange(clips)).With<AnimationEventHandler>();
    }

    /// <summary>The first clip is that of the flight.</summary>
    protected abstract Clip[] Draw(GameObject root);

    protected static void AddShadow(GameObject parent, string name, float x, float y, float scale)
        => AddSprite(parent, name, "vehicles/air-shadow", order: -1).gameObject.At(x, y).Scaled(scale);
}

[Template("Entities/Helicopter")]
internal sealed class HelicopterTemplate : FlierTemplate
{
    private const string All = "All";
    private const string Wing = "Wing";

    protected override Clip[] Draw(GameObject root)
    {
        AddShadow(root, Shadow, -0.1f, -0.22f, 0.8f);
        var all = root.Child(All).At(-0.28f, 0.52f);
        var body = AddSprite(all, "Helicopter", "vehicles/helicopter");
        // The rotor turns as seen from above; its flat parent shows it from the side.
        var wings = all.Child("WingAll").At(0.16f, 0.66f);
        wings.transform.LocalScale = new Vector3(1, 0.32f, 1);
        var wing = AddSprite(wings, Wing, "vehicles/rotor", order: 1);
        root.With<HelicopterReskin>(reskin => (reskin.HelicopterRenderer, reskin.WingRenderers) = (body, [wing]));
        return
        [
            new Clip("Fly", loops: true)
            {
                { All, ClipProperty.Y, "0:1" },
                { All, ClipProperty.Angle, "0:-14" },
                { Shadow, ClipProperty.Alpha, "0:0" },
                { Wing, ClipProperty.Angle, Curve.Linear((0, 0), (0.25f, 360)) },
            },
            new Clip("Land")
            {
                { All, ClipProperty.Y, "0:1 0.15:1.05 0.6:-0.06 0.75:0.06 0.9:0" },
                { All, ClipProperty.Angle, "0:-14 0.22:10 0.5:-2 0.65:0" },
                { All, ClipProperty.ScaleY, "0:1 0.55:1 0.63:0.88 0.78:1.05 0.9:1" },
                { Shadow, ClipProperty.Alpha, "0:0 0.6:1" },
                { Wing, ClipProperty.Angle, Curve.Linear((0, 0), (0.7f, 1000), (1.2f, 1450), (1.7f, 1690), (2.2f, 1800), (2.6f, 1830)) },
            },
        ];
    }
}

[Template("Entities/Spaceship")]
internal sealed class SpaceshipTemplate : FlierTemplate
{
    private const string Ship = "Spaceship";
    private const string Flame = "Flame";

    protected override Clip[] Draw(GameObject root)
    {
        var flying = root.Child("All").Child("SpaceshipAll");
        AddShadow(flying, Shadow, 0.05f, -0.6f, 1);
        // Its foot is its pivot, so that it squashes onto the ground.
        var ship = flying.Child(Ship).At(0, -0.7f);
        AddSprite(ship, "Body", "vehicles/rocket", order: 1).gameObject.At(0, 1.3f);
        AddSprite(ship, Flame, "vehicles/rocket-flame").gameObject.At(0, 0.2f);
        return
        [
            new Clip("Reset", loops: true)
            {
                { Ship, ClipProperty.Y, "0:3" },
                { Ship, ClipProperty.Angle, "0:-18" },
                { Shadow, ClipProperty.Alpha, "0:0" },
                { Flame, ClipProperty.ScaleY, "0:1.2 0.06:1.6 0.12:1.2" },
            },
            CreateLanding("Land", -0.1f, 0.76f),
            CreateLanding("Land2", -0.5f, 1),
        ];
    }

    /// <summary>On a flat pad it ends smaller, or it would hide the cell behind.</summary>
    private static Clip CreateLanding(string name, float ground, float scale) => new(name)
    {
        { Ship, ClipProperty.Y, Curve.Smooth((0, 3), (0.2f, 2.8f), (0.65f, ground + 0.35f), (0.9f, ground), (1.2f, ground)) },
        { Ship, ClipProperty.Angle, "0:-18 0.3:6 0.6:-2 0.8:0" },
        { Ship, ClipProperty.ScaleX, Curve.Linear((0, 1), (0.88f, scale)) },
        { Ship, ClipProperty.ScaleY, Curve.Linear((0, 1), (0.88f, scale), (0.97f, 0.88f * scale), (1.09f, 1.05f * scale), (1.2f, scale)) },
        { Flame, ClipProperty.ScaleY, "0:1.3 0.1:1.7 0.2:1.3 0.3:1.7 0.4:1.2 0.5:1.3 0.65:0.6 0.9:0" },
        { Shadow, ClipProperty.Alpha, "0:0 0.9:1" },
        { Shadow, ClipProperty.Y, Curve.Linear((0, ground), (1, ground)) },
        { 1.2f, nameof(AnimationEventType.SpaceshipLanded) },
    };
}

[Template("Entities/Airlander")]
internal sealed class AirlanderTemplate : FlierTemplate
{
    private const string Body = "Body";

    protected override Clip[] Draw(GameObject root)
    {
        var all = root.Child("All");
        var flat = all.Child("Horizontal").Child("Airlander");
        AddShadow(flat, Shadow, 0.15f, -0.72f, 1.2f);
        AddSprite(flat, Body, "vehicles/airship").gameObject.At(0, 0.1f);
        var upright = all.Child("Vertical").Child("Airlander2");
        AddShadow(upright, Shadow + 2, 0.05f, -1.25f, 0.85f);
        AddSprite(upright, Body + 2, "vehicles/airship-down").gameObject.At(0, 0.1f);
        return [CreateFlight(""), CreateFlight("2"), CreateLanding(""), CreateLanding("2")];
    }

    private static Clip CreateFlight(string view) => new("Fly" + view, loops: true)
    {
        { Body + view, ClipProperty.Y, "0:0.9 0.5:1.05 1:0.9" },
        { Body + view, ClipProperty.Scale, "0:1.12" },
        { Shadow + view, ClipProperty.Alpha, "0:0.4" },
    };

    private static Clip CreateLanding(string view) => new("Land" + view)
    {
        { Body + view, ClipProperty.Y, "0:0.9 0.65:-0.08 0.88:0.1 1.15:0" },
        { Body + view, ClipProperty.Angle, "0:0 0.3:4 0.7:-2 1.1:0" },
        { Body + view, ClipProperty.ScaleX, "0:1.12 0.55:1 0.68:1.06 0.9:0.98 1.15:1" },
        { Body + view, ClipProperty.ScaleY, "0:1.12 0.55:1 0.68:0.9 0.9:1.04 1.15:1" },
        { Shadow + view, ClipProperty.Alpha, "0:0.4 0.65:1" },
        { 1.15f, nameof(AnimationEventType.AirlanderLanded) },
    };
}

/// <summary>Seen from above: it is larger while it is high, and rocks its wings on the way down.</summary>
internal abstract class WingedTemplate(string drawing) : FlierTemplate
{
    private const string Body = "Body";

    protected override Clip[] Draw(GameObject root)
    {
        AddSprite(root, Body, drawing);
        return
        [
            new Clip("Fly")
            {
                { Body, ClipProperty.Scale, "0:1.7 0.9:1" },
                { Body, ClipProperty.Angle, "0:0 0.25:8 0.55:-5 0.85:0" },
            },
        ];
    }
}

[Template("Entities/Plane")]
internal sealed class PlaneTemplate() : WingedTemplate("vehicles/plane-right");

[Template("Entities/Aircraft")]
internal sealed class AircraftTemplate() : WingedTemplate("vehicles/airliner-right");
