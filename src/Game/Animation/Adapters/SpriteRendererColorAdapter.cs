/*
 * Adapts the colour of a sprite renderer, on request heeding its Flags.
 */
using Engine;

namespace Nimbril;

public sealed class SpriteRendererColorAdapter : ComponentColorAdapter<SpriteRenderer>
{
    public SpriteRendererColorAdapter(SpriteRenderer spriteRenderer, bool hasFlags)
        : base(spriteRenderer)
    {
        // Replaces the alpha that the base constructor has just recorded.
        if (hasFlags && spriteRenderer.GetComponent<Flags>() is { AlphaChangedByAnimation: true })
            _startAlpha = null;
    }
}
