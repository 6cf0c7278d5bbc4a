/*
 * Holds up to four objects to be picked by direction or by index. Both lookups fall back to
 * Object1, so index 4 or -1 gives the same as 0, and a slot may be null.
 */
using Engine;
using Nimbril;

public sealed record QuadGameObject(GameObject? Object1, GameObject? Object2, GameObject? Object3, GameObject? Object4)
{
    public GameObject? Get(Direction direction) => direction switch
    {
        Direction.Up => Object2,
        Direction.Right => Object3,
        Direction.Down => Object4,
        _ => Object1,
    };

    /// <summary>Counts from 0, unlike <see cref="QuadSprite.Get(int)"/>.</summary>
    public GameObject? Get(int index) => index switch
    {
        1 => Object2,
        2 => Object3,
        3 => Object4,
        _ => Object1,
    };
}
