/*
 * Holds up to three objects to be picked by direction or by index, with different fallbacks: an
 * unlisted direction gives Object2, an index other than 0 or 1 gives Object3.
 */
using Engine;
using Nimbril;

public sealed record TripleGameObject(GameObject? Object1, GameObject? Object2, GameObject? Object3)
{
    public GameObject? Down => Object1;

    public GameObject? Right => Object2;

    public GameObject? Up => Object3;

    public GameObject? Get(Direction direction) => direction switch
    {
        Direction.Up => Up,
        Direction.Down => Down,
        _ => Right,
    };

    public GameObject? Get(int index) => index switch
    {
        0 => Object1,
        1 => Object2,
        _ => Object3,
    };
}
