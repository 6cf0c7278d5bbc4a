using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Redirecter => GetTemplate("Redirecter");

    public GameObject RotateRedirecter => GetTemplate("RotateRedirecter");

    public GameObject ColorChanger => GetTemplate("ColorChanger");

    public Sprite? GetColorChanger(EntityColor color) => GetSprite("board/colour-changer", GetPaint(color));

    public GameObject Teleporter => GetTemplate("Teleporter");

    public Sprite? GetTeleporterBase(int index) => GetLevelSprite("board/teleporter", index + 1, 6);

    public Sprite? GetTeleporterLed(int index) => GetLevelSprite("board/teleporter-light", index + 1, 6);

    public GameObject Tunnel => GetTemplate("Tunnel");

    public TripleSprite Tunnels => GetViews("board/tunnel");

    public TripleSprite TopTunnels => GetViews("board/tunnel-top");

    public Sprite? GetTunnelLed(int index) => GetLevelSprite("board/tunnel-light", index + 1, 6);

    public GameObject Bollard => GetTemplate("Bollard");
}
