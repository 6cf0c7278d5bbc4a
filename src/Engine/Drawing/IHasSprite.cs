namespace Engine;

/// <summary>Shows a sprite, in the world or in the interface.</summary>
public interface IHasSprite
{
    Sprite? Sprite { get; set; }
}
