using Engine;

namespace Nimbril;

[Template("Entities/Teleporter")]
internal sealed class TeleporterTemplate() : EntityTemplate("board/teleporter-1")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, "Lights", "board/teleporter-light-1", order: SortingOrders.ObjectBelow + 40);
        AddSparks(root.Child("Below"), rate: 3, order: SortingOrders.ObjectBelow + 41);
        AddSparks(root.Child("Front"), rate: 2, order: SortingOrders.ObjectBelow + 41);
    }

    /// <summary>Small lights that rise from the pad.</summary>
    private static void AddSparks(GameObject parent, float rate, int order) => parent.With<ParticleSystem>(sparks =>
    {
        sparks.Sprite = Resources.Load<Sprite>("effects/dot");
        (sparks.Loops, sparks.Rate, sparks.Shape, sparks.ShapeSize) = (true, rate, ParticleShape.Circle, new(0.7f));
        (sparks.Direction, sparks.Speed, sparks.Life, sparks.Size) = (90, (0.3f, 0.6f), (0.7f, 1.1f), (0.2f, 0.35f));
        (sparks.SizeOverLife, sparks.SortingOrder) = ("0:0 0.3:1 1:0", order);
    });
}

[Template("Entities/Tunnel")]
internal sealed class TunnelTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        AddSprite(root, "Top", "board/tunnel-top-right");
        AddSprite(root, "Ground", "board/tunnel-right");
        AddSprite(root, "Lights", "board/tunnel-light-1").gameObject.Scaled(0.5f);
    }
}
