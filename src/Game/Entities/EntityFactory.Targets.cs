using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Box => GetTemplate("Box");

    public GameObject Garbage => GetTemplate("Garbage");

    public GameObject PhoneBox => GetTemplate("PhoneBox");

    public GameObject Tree => GetTemplate("Tree");

    public GameObject AtomicBarrel => GetTemplate("AtomicBarrel");

    public GameObject Mailbox => GetTemplate("Mailbox");

    public GameObject WateringCan => GetTemplate("WateringCan");

    public GameObject GasBarrel => GetTemplate("GasBarrel");

    public GameObject TrashCan => GetTemplate("TrashCan");

    public Sprite? GetTrashCan(EntityColor color) => GetSprite("objects/trash-can", _paints.ForceGet((int)color));

    public GameObject BallTray => GetTemplate("BallTray");

    public GameObject Ball => GetTemplate("Ball");

    public Sprite? GetBall(EntityColor color) => GetSprite("objects/ball", GetPaint(color));

    public GameObject TireTray => GetTemplate("TireTray");

    public GameObject Tire => GetTemplate("Tire");
}
