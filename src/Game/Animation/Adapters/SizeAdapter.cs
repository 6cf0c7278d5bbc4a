/*
 * Separates reading and writing a size from the component behind it. The factory picks the adapter
 * for a sprite renderer, and the overload with two numbers forwards to the abstract one.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The area that something fills.</summary>
public abstract class SizeAdapter
{
    public abstract GameObject GameObject { get; }

    public abstract Vector2 GetSize();

    public abstract void SetSize(Vector2 size);

    public void SetSize(float width, float height) => SetSize(new Vector2(width, height));

    public static SizeAdapter Create(SpriteRenderer spriteRenderer) => new SpriteRendererSizeAdapter(spriteRenderer);
}
