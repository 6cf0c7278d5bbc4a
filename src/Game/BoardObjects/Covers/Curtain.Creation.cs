/*
 * Gives the curtain's template and its sprite by colour, with "none" for a colour without a paint.
 */
using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Curtain => GetTemplate("Curtain");

    public Sprite? GetCurtain(EntityColor color) => GetSprite("objects/curtain", GetPaint(color) ?? "none");
}
