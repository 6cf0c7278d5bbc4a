/*
 * Finds what gives an object its colour and wraps it in a ColorAdapter, so that callers such as
 * Tint needn't know the kind. Create gathers adapters from a whole tree of objects, and CreateOnly
 * looks at a single one; both rely on Find. SetColor and GetAlpha work on one object directly,
 * without an adapter.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

public abstract partial class ColorAdapter
{
    public static ColorAdapter Create(SpriteRenderer spriteRenderer, bool hasFlags = false)
        => new SpriteRendererColorAdapter(spriteRenderer, hasFlags);

    public static ColorAdapter Create(ParticleSystem particleSystem) => new ParticleSystemColorAdapter(particleSystem);

    public static ColorAdapter Create(Image image) => new ImageColorAdapter(image);

    public static ColorAdapter Create(Renderer renderer) => new RendererColorAdapter(renderer);

    /// <summary>
    /// The conversions let a renderer be passed straight to a method that wants an adapter, such as
    /// Tint.Create. Sprites then get hasFlags false.
    /// </summary>
    public static implicit operator ColorAdapter(SpriteRenderer spriteRenderer) => Create(spriteRenderer);

    public static implicit operator ColorAdapter(ParticleSystem particleSystem) => Create(particleSystem);

    public static implicit operator ColorAdapter(Image image) => Create(image);

    public static implicit operator ColorAdapter(Renderer renderer) => Create(renderer);

    /// <summary>
    /// Covers the whole object and what is below it, not just this component. The declared type
    /// decides: a sprite renderer held in a Component variable comes here, not to the sprite
    /// overload.
    /// </summary>
    public static ColorAdapter Create(Component component) => Create(component.gameObject);

    /// <summary>Everything of the wanted kinds in and below the object, hidden things included.</summary>
    /// <param name="hasFlags">Leaves the alpha of sprites alone that a <see cref="Flags"/> component marks as animated.</param>
    public static ColorAdapter Create(GameObject go, RendererType rendererType = RendererType.All, bool hasFlags = false)
    {
        var found = new List<ColorAdapter>();
        go.TraverseGameObjects(item =>
        {
            if (Find(item, rendererType, hasFlags) is { } adapter)
                found.Add(adapter);
        });
        // A single find is returned unwrapped. With none, the result is a composite of an empty
        // list, not null.
        return found.Count == 1 ? found[0] : new CompositeColorAdapter(found);
    }

    /// <summary>What the object itself shows; a renderer counts even when it isn't wanted. Never null.</summary>
    public static ColorAdapter CreateOnly(GameObject go, RendererType rendererType = RendererType.All, bool hasFlags = false)
        => Find(go, rendererType | RendererType.Renderer, hasFlags) ?? new DefaultColorAdapter(go);

    /// <summary>
    /// Gives at most one adapter per object, the first wanted kind in this order: an object with a
    /// sprite and an image yields the sprite, unless only images are wanted. A Canvas doesn't count
    /// as a renderer.
    /// </summary>
    private static ColorAdapter? Find(GameObject go, RendererType wanted, bool hasFlags)
    {
        if (wanted.HasFlag(RendererType.SpriteRenderer) && go.GetComponent<SpriteRenderer>() is { } sprite)
            return Create(sprite, hasFlags);
        if (wanted.HasFlag(RendererType.ParticleSytem) && go.GetComponent<ParticleSystem>() is { } particles)
            return Create(particles);
        if (wanted.HasFlag(RendererType.Image) && go.GetComponent<Image>() is { } image)
            return Create(image);
        return wanted.HasFlag(RendererType.Renderer) && go.GetComponent<Renderer>() is { } renderer and not Canvas
            ? Create(renderer)
            : null;
    }

    /// <summary>
    /// Colours the first kind found on this object only, not its children; does nothing if there is
    /// none.
    /// </summary>
    public static void SetColor(GameObject go, Color color)
    {
        if (go.GetComponent<SpriteRenderer>() is { } sprite)
            sprite.Color = color;
        else if (go.GetComponent<ParticleSystem>() is { } particles)
            particles.SetStartColor(color);
        else if (go.GetComponent<Image>() is { } image)
            image.Color = color;
        else if (go.GetComponent<Renderer>() is { } renderer)
            renderer.Material.Color = color;
    }

    /// <summary>
    /// Moves on only when a component is missing: an alpha of 0 is an answer and ends the search.
    /// With nothing to ask, the object counts as opaque, 1.
    /// </summary>
    public static float GetAlpha(GameObject go)
        => go.GetComponent<SpriteRenderer>()?.Color.A ?? go.GetComponent<ParticleSystem>()?.StartColor.A
            ?? go.GetComponent<Image>()?.Color.A ?? go.GetComponent<UiText>()?.Color.A
            ?? go.GetComponent<Renderer>()?.SharedMaterial?.Color.A ?? 1;
}
