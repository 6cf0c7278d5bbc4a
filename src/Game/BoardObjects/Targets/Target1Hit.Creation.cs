using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    /// <summary>In the one colour that its kind comes in.</summary>
    public Target1Hit CreateTarget1Hit(int row, int column, EntityType type)
        => CreateTarget1Hit(row, column, EntityFactory.GetTemplate(type), type, type.GetTargetType().GetEntityColor());

    protected virtual Target1Hit CreateTarget1Hit(int row, int column, GameObject template, EntityType type, EntityColor color)
    {
        var target = CreateEntity<Target1Hit>(template, row, column, made => made.Construct(type, color, type.GetTargetType(),
            type == EntityType.Box ? Configs.BoxScore : Configs.Target1HitScore));
        target.SetSpriteIfNotNull(type switch
        {
            EntityType.Garbage => EventAssetBundle.Garbage,
            EntityType.Tree => EventAssetBundle.Tree,
            _ => null,
        });
        return target;
    }

    public Target1Hit CreateBox(int row, int column) => CreateTarget1Hit(row, column, EntityType.Box);

    public Target1Hit CreateGarbage(int row, int column) => CreateTarget1Hit(row, column, EntityType.Garbage);

    public Target1Hit CreatePhoneBox(int row, int column) => CreateTarget1Hit(row, column, EntityType.PhoneBox);

    public Target1Hit CreateTree(int row, int column) => CreateTarget1Hit(row, column, EntityType.Tree);

    public Target1Hit CreateAtomicBarrel(int row, int column) => CreateTarget1Hit(row, column, EntityType.AtomicBarrel);

    public Target1Hit CreateMailbox(int row, int column) => CreateTarget1Hit(row, column, EntityType.Mailbox);

    public Target1Hit CreateWateringCan(int row, int column) => CreateTarget1Hit(row, column, EntityType.WateringCan);

    public Target1Hit CreateGasBarrel(int row, int column) => CreateTarget1Hit(row, column, EntityType.GasBarrel);

    /// <summary>One without a colour is red.</summary>
    public Target1Hit CreateTrashCan(int row, int column, EntityColor color)
    {
        color = color == EntityColor.None ? EntityColor.Red : color;
        var can = CreateTarget1Hit(row, column, EntityFactory.Instance!.TrashCan, EntityType.TrashCan, color);
        can.GetComponentInChildren<SpriteRenderer>()!.Sprite = EntityFactory.Instance!.GetTrashCan(color);
        return can;
    }
}

public static partial class Configs
{
    public const int Target1HitScore = 50;
    public const int BoxScore = 50;
}

public sealed partial class Board
{
    /// <summary>New cars of its colour are needed as long as it stands.</summary>
    private T Count<T>(T entity) where T : Entity
    {
        AddColor(entity.Color);
        return entity;
    }

    protected override Target1Hit CreateTarget1Hit(int row, int column, GameObject template, EntityType type, EntityColor color)
        => Count(base.CreateTarget1Hit(row, column, template, type, color));

    [Kind(EntityType.Box, Goal = TargetType.CollectBox, IsTarget1Hit = true)]
    internal Entity? ReadBox(int row, int column) => CreateBox(row, column);

    [Kind(EntityType.Garbage, Goal = TargetType.CollectGarbage, IsTarget1Hit = true, Character = "police")]
    internal Entity? ReadGarbage(int row, int column) => CreateGarbage(row, column);

    [Kind(EntityType.PhoneBox, Goal = TargetType.CollectPhoneBox, Color = EntityColor.Red, IsTarget1Hit = true)]
    internal Entity? ReadPhoneBox(int row, int column) => CreatePhoneBox(row, column);

    [Kind(EntityType.Tree, Goal = TargetType.CollectTree, Color = EntityColor.Green, IsTarget1Hit = true)]
    internal Entity? ReadTree(int row, int column) => CreateTree(row, column);

    [Kind(EntityType.AtomicBarrel, Goal = TargetType.CollectAtomicBarrel, Color = EntityColor.Yellow,
        IsTarget1Hit = true, Character = "police")]
    internal Entity? ReadAtomicBarrel(int row, int column) => CreateAtomicBarrel(row, column);

    [Kind(EntityType.Mailbox, Goal = TargetType.CollectMailbox, Color = EntityColor.Blue, IsTarget1Hit = true)]
    internal Entity? ReadMailbox(int row, int column) => CreateMailbox(row, column);

    [Kind(EntityType.WateringCan, Goal = TargetType.CollectWateringCan, Color = EntityColor.Purple, IsTarget1Hit = true)]
    internal Entity? ReadWateringCan(int row, int column) => CreateWateringCan(row, column);

    [Kind(EntityType.GasBarrel, Goal = TargetType.CollectGasBarrel, IsTarget1Hit = true)]
    internal Entity? ReadGasBarrel(int row, int column) => CreateGasBarrel(row, column);

    [Kind(EntityType.TrashCan, Goal = TargetType.CollectTrashCan, Icon = "objects/trash-can:none")]
    internal Entity? ReadTrashCan(int row, int column) => CreateTrashCan(row, column, Swap(LevelData.GetColor(_params)));
}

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
