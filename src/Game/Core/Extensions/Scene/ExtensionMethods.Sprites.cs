using Engine;

namespace Nimbril;

// What sprite renderers show. For an object the first sprite renderer in or below it is meant.
public static partial class ExtensionMethods
{
    private static SpriteRenderer? FindSprite(GameObject? go, bool includeInactive = false)
        => go.OrNull()?.GetComponentInChildren<SpriteRenderer>(includeInactive);

    /// <summary>Down, side and up view; the left one is the mirrored right one. Without a direction nothing changes.</summary>
    public static void SetSprite(this SpriteRenderer renderer, TripleSprite sprites, Direction direction)
    {
        if (direction is < Direction.Left or > Direction.Down)
            return;
        renderer.Sprite = sprites.Get(direction);
        renderer.FlipX = direction == Direction.Left;
    }

    public static void SetSprite(this GameObject go, TripleSprite sprites, Direction direction)
        => FindSprite(go)?.SetSprite(sprites, direction);

    public static void SetSprite(this SpriteRenderer? renderer, Sprite? sprite)
    {
        if (renderer.Exists())
            renderer.Sprite = sprite;
    }

    public static void SetSprite(this GameObject? go, Sprite? sprite) => FindSprite(go).SetSprite(sprite);

    public static void SetSprite(this Component? component, Sprite? sprite) => component.OrNull()?.gameObject.SetSprite(sprite);

    public static void SetSpriteIfNotNull(this Component? component, Sprite? sprite)
    {
        if (sprite is not null)
            component.SetSprite(sprite);
    }

    public static void SetAlpha(this SpriteRenderer renderer, float a) => renderer.Color = renderer.Color.WithAlpha(a);

    public static void SetSpriteAlpha(this GameObject? go, float a, bool includeInactive = false)
        => FindSprite(go, includeInactive)?.SetAlpha(a);

    // The area that a sliced or tiled sprite fills.

    public static void SetWidth(this SpriteRenderer renderer, float width) => renderer.Size = renderer.Size with { X = width };

    public static void SetHeight(this SpriteRenderer renderer, float height) => renderer.Size = renderer.Size with { Y = height };

    // Masks.

    /// <summary>Whether it shows inside masks only.</summary>
    public static void SetMaskEnabled(this Renderer? renderer, bool isEnabled)
    {
        if (renderer.Exists())
            renderer.IsMasked = isEnabled;
    }

    /// <summary>All sprites and particles in and below the object; of an object with both only the sprite.</summary>
    public static void SetMaskEnabled(this Transform transform, bool isEnabled)
        => transform.BrowseTransforms(item =>
            (item.GetComponent<SpriteRenderer>() ?? (Renderer?)item.GetComponent<ParticleSystem>()).SetMaskEnabled(isEnabled));

    public static void SetMaskEnabled(this GameObject? go, bool isEnabled) => go.OrNull()?.transform.SetMaskEnabled(isEnabled);
}
