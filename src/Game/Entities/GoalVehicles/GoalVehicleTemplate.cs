using Engine;

namespace Nimbril;

/// <summary>A vehicle with parts that are fixed to its body.</summary>
internal abstract class GoalVehicleTemplate(string? drawing) : GroupedTemplate(drawing)
{
    public sealed override void Build(GameObject root)
    {
        base.Build(root);
        AddParts(root.GetChild("Body")!);
    }

    protected abstract void AddParts(GameObject body);

    protected static GameObject AddPart(GameObject parent, string name, string? drawing, int order = 1)
        => AddSprite(parent, name, drawing, order).gameObject;

    /// <summary>The cloud in which a vehicle shows what it waits for, with its holder, which follows the direction.</summary>
    protected static GameObject AddCloud(GameObject body)
        => AddPart(body.Child("Sign").Scaled(0.95f), "Cloud", "vehicles/wish", order: 5).At(0, 0.6f);
}
