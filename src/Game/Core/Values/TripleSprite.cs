using Engine;
using Nimbril;

/// <summary>A thing seen from the front, from the side (facing right) and from behind, or in three levels.</summary>
public sealed record TripleSprite(Sprite? Sprite1, Sprite? Sprite2, Sprite? Sprite3)
{
    public Sprite? Down => Sprite1;

    public Sprite? Right => Sprite2;

    public Sprite? Up => Sprite3;

    public Sprite? Get(Direction direction) => direction switch
    {
        Direction.Up => Up,
        Direction.Down => Down,
        _ => Right,
    };

    public Sprite? Get(int index) => index switch
    {
        0 => Sprite1,
        1 => Sprite2,
        _ => Sprite3,
    };

    public Sprite? GetByLevel(int level) => level <= 1 ? Sprite1 : level == 2 ? Sprite2 : Sprite3;

    public bool HasSprites() => Sprite1 is not null && Sprite2 is not null && Sprite3 is not null;
}
