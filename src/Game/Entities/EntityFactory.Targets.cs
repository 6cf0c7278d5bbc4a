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

    public GameObject Wreck => GetTemplate("Wreck");

    public GameObject GasPump => GetTemplate("GasPump");

    public GameObject CarryTruck => GetTemplate("CarryTruck");

    public GameObject Snowman => GetTemplate("Snowman");

    public GameObject UFO => GetTemplate("UFO");

    public GameObject Scooter => GetTemplate("Scooter");

    public GameObject Balloon => GetTemplate("Balloon");

    public GameObject CarStatue => GetTemplate("CarStatue");

    public GameObject GetColoredSnowman(EntityColor color) => GetTemplate("ColoredSnowman/" + _paints.ForceGet((int)color));

    public GameObject Bench => GetTemplate("Bench");

    /// <summary>It lies across the way that it faces.</summary>
    public Sprite? GetBench(int level, Direction direction)
        => GetLevelSprite(direction.IsHorizontal() ? "objects/bench-down" : "objects/bench", level, 3);

    public GameObject Fountain => GetTemplate("Fountain");

    /// <summary>The first hit only splashes.</summary>
    public Sprite? GetFountain(int level) => GetLevelSprite("objects/fountain", level - 1, 3);

    public GameObject Fountain1x2 => GetTemplate("Fountain1x2");

    public Sprite? GetFountain1x2(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/pool" : "objects/pool-down", level, 2);

    public GameObject Construction => GetTemplate("Construction");

    public GameObject TrophyBox => GetTemplate("TrophyBox");

    public GameObject StarBox => GetTemplate("StarBox");

    public GameObject Flowerpot => GetTemplate("Flowerpot");

    public Sprite? GetFlower(EntityColor color) => GetSprite("objects/flower", GetPaint(color));

    public GameObject Mailbox2 => GetTemplate("Mailbox2");

    public GameObject Mail => GetTemplate("Mail");

    public GameObject GetFireHydrant(bool isHorizontal) => GetTemplate(isHorizontal ? "FireHydrant" : "FireHydrant/Upright");
}
