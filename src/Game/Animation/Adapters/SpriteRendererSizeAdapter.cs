/*
 * Reads and writes the size of a sprite renderer directly, without a copy; SizeAdapter.Create
 * hands it out.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

public sealed class SpriteRendererSizeAdapter(SpriteRenderer spriteRenderer) : SizeAdapter
{
    public override GameObject GameObject => spriteRenderer.gameObject;

    public override Vector2 GetSize() => spriteRenderer.Size;

    public override void SetSize(Vector2 size) => spriteRenderer.Size = size;
}
