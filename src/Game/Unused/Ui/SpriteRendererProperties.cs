/*
 * Connects the picture and colour of BaseSpriteProperties to the SpriteRenderer on its own object,
 * so that the renderer itself holds both values.
 */
using Engine;

namespace Pellwright;

/// <summary>For pictures in the world.</summary>
public sealed class SpriteRendererProperties : BaseSpriteProperties
{
    private SpriteRenderer? _spriteRenderer;

    public override Sprite? Sprite
    {
        get => Renderer.Sprite;
        set => Renderer.Sprite = value;
    }

    protected override Color Color { set => Renderer.Color = value; }

    private SpriteRenderer Renderer => Helper.GetComponent(ref _spriteRenderer, gameObject)!;
}
