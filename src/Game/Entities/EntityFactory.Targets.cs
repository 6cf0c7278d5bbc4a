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
}
