using Engine;

namespace Nimbril;

/// <summary>An entity that shows one drawing. Its component is added when it is created.</summary>
internal abstract class EntityTemplate(string? drawing) : Template
{
    public override void Build(GameObject root) => AddSprite(root, "Body", drawing);

    protected static SpriteRenderer AddSprite(GameObject root, string name, string? drawing, int order = 0)
    {
        var renderer = root.Child(name).AddComponent<SpriteRenderer>();
        renderer.Sprite = drawing is null ? null : Resources.Load<Sprite>(drawing);
        renderer.SortingOrder = order;
        return renderer;
    }
}

/// <summary>Several pictures that are drawn as one.</summary>
internal abstract class GroupedTemplate(string? drawing) : EntityTemplate(drawing)
{
    public override void Build(GameObject root)
    {
        root.AddComponent<SortingGroup>();
        base.Build(root);
    }
}
