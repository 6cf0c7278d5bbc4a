using System;
using Engine;

namespace MatchThree;

public interface ILevelSetter
{
    void SetLevel(int level);
}

/// <summary>Has a picture for each level of an item, from level 1 on. The first and the last also stand for those beyond them.</summary>
public sealed class LevelSetterSprite : Component, ILevelSetter
{
    public Sprite?[] Sprites { get; set; } = [];
    public SpriteRenderer? SpriteRenderer { get; set; }

    public void SetLevel(int level)
    {
        if (Sprites.Length > 0)
            SpriteRenderer?.Sprite = Sprites[Math.Clamp(level - 1, 0, Sprites.Length - 1)];
    }
}
