using Engine;

public sealed record DoubleSprite(Sprite? Sprite1, Sprite? Sprite2)
{
    public Sprite? Get(bool isSprite1) => isSprite1 ? Sprite1 : Sprite2;

    public Sprite? Get(int level) => Get(level == 1);

    public bool HasSprites() => Sprite1 is not null && Sprite2 is not null;
}
