using Engine;
using Nimbril;

public sealed class QuadSprite
{
    private readonly Sprite? _sprite1;
    private Sprite? _sprite2;
    private Sprite? _sprite3;
    private Sprite? _sprite4;

    public QuadSprite(Sprite? sprite1, Sprite? sprite2, Sprite? sprite3, Sprite? sprite4)
        => (_sprite1, _sprite2, _sprite3, _sprite4) = (sprite1, sprite2, sprite3, sprite4);

    public Sprite? Cell1 => _sprite1;

    public Sprite? Cell2 => _sprite2;

    public Sprite? Bottom1 => _sprite3;

    public Sprite? Bottom2 => _sprite4;

    public Sprite? Get(Direction direction) => direction switch
    {
        Direction.Up => _sprite2,
        Direction.Right => _sprite3,
        Direction.Down => _sprite4,
        _ => _sprite1,
    };

    /// <summary>Counts from 1, unlike <see cref="QuadGameObject.Get(int)"/>.</summary>
    public Sprite? Get(int index) => index switch
    {
        2 => _sprite2,
        3 => _sprite3,
        4 => _sprite4,
        _ => _sprite1,
    };

    /// <summary>Takes the views of a triple; the first sprite, for facing left, stays.</summary>
    public void Set(TripleSprite tripleSprite) => (_sprite2, _sprite3, _sprite4) = (tripleSprite.Up, tripleSprite.Right, tripleSprite.Down);
}
