using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The pictures of a helicopter that an event may replace.</summary>
public sealed class HelicopterReskin : Component
{
    public SpriteRenderer HelicopterRenderer { get; set; } = null!;

    public SpriteRenderer[] WingRenderers { get; set; } = [];

    public void SetHelicopter(Sprite sprite) => HelicopterRenderer.Sprite = sprite;

    /// <summary>Wings beyond the given pictures stay as they are.</summary>
    public void SetWings(IReadOnlyList<Sprite> sprites)
    {
        for (var i = 0; i < WingRenderers.Length && i < sprites.Count; i++)
            WingRenderers[i].Sprite = sprites[i];
    }
}
