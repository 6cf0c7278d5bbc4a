using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The ball in its tank shows how far it has charged.</summary>
[Template("Entities/IceShooter")]
internal sealed class IceShooterTemplate() : GroupedTemplate("objects/ice-shooter")
{
    private const string Body = "Body";
    private const string Ball = "Ball";

    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, Ball, "objects/ice-ball", order: 1).gameObject.At(0, 0.01f);
        root.With<Figure>(static figure => figure.Clips.AddRange(
        [
            new Clip(nameof(IceShooter.ShooterState.Empty))
            {
                { Ball, ClipProperty.Scale, "0:0" },
                { Body, ClipProperty.Scale, "0:1 0.08:0.86 0.2:1.06 0.3:1" },
            },
            new Clip(nameof(IceShooter.ShooterState.Half)) { { Ball, ClipProperty.Scale, "0:0 0.15:0.7" } },
            new Clip(IceShooter.EndHalf) { { Ball, ClipProperty.Scale, "0:0.7 0.1:0.55" } },
            new Clip(nameof(IceShooter.ShooterState.Full))
            {
                { Ball, ClipProperty.Scale, "0:1.05 0.3:1.25 0.6:1.05" },
                { Body, ClipProperty.Angle, "0:0 0.07:3 0.15:-3 0.22:2 0.3:0 0.6:0" },
            },
        ]));
    }
}

[Template("Entities/IceBall")]
internal sealed class IceBallTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root) => AddSprite(root, "Body", "objects/ice-ball", SortingOrders.MaxObjectAbove);
}

[Template("Entities/Smog")]
internal sealed class SmogTemplate() : EntityTemplate("objects/smog");

[Template("Entities/Virus")]
internal sealed class VirusTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        Transform[] parts = [AddGerm(root, "virus", 0.42f), AddGerm(root, "virus-blob", 0.5f),
            AddGerm(root, "virus-blob", 0.55f), AddGerm(root, "virus-blob", 0.45f)];
        root.With<SortingGroup>(static group => group.SortingOrder = 1).With<VirusRenderer>(renderer => renderer.Parts = parts);
    }

    public static void Turn(GameObject root, Direction direction)
    {
        Vector2[] places = direction.IsHorizontal()
            ? [new(-0.3f, 0.3f), new(-0.36f, -0.2f), new(0.3f, 0.36f), new(0.02f, -0.3f)]
            : [new(-0.34f, 0.32f), new(-0.42f, -0.26f), new(0.38f, 0.3f), new(0.4f, -0.28f)];
        var renderer = root.GetComponent<VirusRenderer>()!;
        for (var i = 0; i < places.Length; i++)
            renderer.Parts[i].LocalPosition = new Vector3(places[i], 0);
        renderer.SetHorizontalFlip(direction == Direction.Left);
    }

    private static Transform AddGerm(GameObject root, string drawing, float scale)
    {
        var part = root.Child("Germ");
        AddSprite(part.Child("Pulse"), "Body", $"objects/{drawing}").gameObject.Scaled(scale);
        return part.transform;
    }
}
