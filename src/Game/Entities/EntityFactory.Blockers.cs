using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Redirecter => GetTemplate("Redirecter");

    public GameObject RotateRedirecter => GetTemplate("RotateRedirecter");

    public GameObject ColorChanger => GetTemplate("ColorChanger");

    public Sprite? GetColorChanger(EntityColor color) => GetSprite("board/colour-changer", GetPaint(color));
}
