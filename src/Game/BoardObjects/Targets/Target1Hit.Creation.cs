using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    private Target1Hit CreateTarget1Hit(int row, int column, GameObject template, EntityType type, EntityColor color, TargetType targetType,
        int score = 0)
        => CreateEntity<Target1Hit>(template, row, column, target => target.Construct(type, color, targetType, score));

    public Target1Hit CreateBox(int row, int column)
        => CreateTarget1Hit(row, column, EntityFactory.Instance!.Box, EntityType.Box, EntityColor.None, TargetType.CollectBox,
            Configs.BoxScore);

    public Target1Hit CreateGarbage(int row, int column)
    {
        var garbage = CreateTarget1Hit(row, column, EntityFactory.Instance!.Garbage, EntityType.Garbage, EntityColor.None,
            TargetType.CollectGarbage);
        garbage.SetSpriteIfNotNull(EventAssetBundle.Garbage);
        return garbage;
    }

    public virtual Target1Hit CreatePhoneBox(int row, int column)
        => CreateTarget1Hit(row, column, EntityFactory.Instance!.PhoneBox, EntityType.PhoneBox, EntityColor.Red,
            TargetType.CollectPhoneBox);

    public virtual Target1Hit CreateTree(int row, int column)
    {
        var tree = CreateTarget1Hit(row, column, EntityFactory.Instance!.Tree, EntityType.Tree, EntityColor.Green, TargetType.CollectTree);
        tree.SetSpriteIfNotNull(EventAssetBundle.Tree);
        return tree;
    }

    public virtual Target1Hit CreateAtomicBarrel(int row, int column)
        => CreateTarget1Hit(row, column, EntityFactory.Instance!.AtomicBarrel, EntityType.AtomicBarrel,
            EntityColor.Yellow, TargetType.CollectAtomicBarrel);

    public virtual Target1Hit CreateMailbox(int row, int column)
        => CreateTarget1Hit(row, column, EntityFactory.Instance!.Mailbox, EntityType.Mailbox, EntityColor.Blue, TargetType.CollectMailbox);

    public virtual Target1Hit CreateWateringCan(int row, int column)
        => CreateTarget1Hit(row, column, EntityFactory.Instance!.WateringCan, EntityType.WateringCan,
            EntityColor.Purple, TargetType.CollectWateringCan);

    public Target1Hit CreateGasBarrel(int row, int column)
        => CreateTarget1Hit(row, column, EntityFactory.Instance!.GasBarrel, EntityType.GasBarrel,
            EntityColor.None, TargetType.CollectGasBarrel);

    /// <summary>One without a colour is red.</summary>
    public virtual Target1Hit CreateTrashCan(int row, int column, EntityColor color)
    {
        color = color == EntityColor.None ? EntityColor.Red : color;
        var can = CreateTarget1Hit(row, column, EntityFactory.Instance!.TrashCan, EntityType.TrashCan, color, TargetType.CollectTrashCan);
        can.GetComponentInChildren<SpriteRenderer>()!.Sprite = EntityFactory.Instance!.GetTrashCan(color);
        return can;
    }
}

public sealed partial class Board
{
    /// <summary>New cars of its colour are needed as long as it stands.</summary>
    private T Count<T>(T entity) where T : Entity
    {
        AddColor(entity.Color);
        return entity;
    }

    public override Target1Hit CreatePhoneBox(int row, int column) => Count(base.CreatePhoneBox(row, column));

    public override Target1Hit CreateTree(int row, int column) => Count(base.CreateTree(row, column));

    public override Target1Hit CreateAtomicBarrel(int row, int column) => Count(base.CreateAtomicBarrel(row, column));

    public override Target1Hit CreateMailbox(int row, int column) => Count(base.CreateMailbox(row, column));

    public override Target1Hit CreateWateringCan(int row, int column) => Count(base.CreateWateringCan(row, column));

    public override Target1Hit CreateTrashCan(int row, int column, EntityColor color) => Count(base.CreateTrashCan(row, column, color));

    [TokenReader(EntityType.Box)]
    internal Entity? ReadBox(int row, int column) => CreateBox(row, column);

    [TokenReader(EntityType.Garbage)]
    internal Entity? ReadGarbage(int row, int column) => CreateGarbage(row, column);

    [TokenReader(EntityType.PhoneBox)]
    internal Entity? ReadPhoneBox(int row, int column) => CreatePhoneBox(row, column);

    [TokenReader(EntityType.Tree)]
    internal Entity? ReadTree(int row, int column) => CreateTree(row, column);

    [TokenReader(EntityType.AtomicBarrel)]
    internal Entity? ReadAtomicBarrel(int row, int column) => CreateAtomicBarrel(row, column);

    [TokenReader(EntityType.Mailbox)]
    internal Entity? ReadMailbox(int row, int column) => CreateMailbox(row, column);

    [TokenReader(EntityType.WateringCan)]
    internal Entity? ReadWateringCan(int row, int column) => CreateWateringCan(row, column);

    [TokenReader(EntityType.GasBarrel)]
    internal Entity? ReadGasBarrel(int row, int column) => CreateGasBarrel(row, column);

    [TokenReader(EntityType.TrashCan)]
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
