/*
 * Lets an Image be used as an ISetSprite; without an image, reading gives null.
 */
using Engine;
using Pellwright;

public sealed class SetTextureAdapter : Component, ISetSprite
{
    public Image? Image { get; set; }

    public Sprite? Sprite
    {
        get => Image?.Sprite;
        set => Nimbril.ExtensionMethods.SetSprite(Image, value);
    }
}
