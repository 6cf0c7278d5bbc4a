using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Mailbox2 CreateMailbox2(int row, int column, bool isInfo)
        => CreateEntity<Mailbox2>(EntityFactory.Instance!.Mailbox2, row, column, mailbox => mailbox.InfoOnly = isInfo);

    public FireHydrant CreateFireHydrant(int row, int column, bool isHorizontal, bool isInfo)
        => CreateEntity<FireHydrant>(EntityFactory.Instance!.GetFireHydrant(isHorizontal), row, column,
            hydrant => hydrant.Construct(isHorizontal, isInfo));
}

public sealed partial class Board
{
    [TokenReader(EntityType.Mailbox2)]
    internal Entity? ReadMailbox2(int row, int column) => CreateMailbox2(row, column, isInfo: false);

    [TokenReader(EntityType.FireHydrant)]
    internal Entity? ReadFireHydrant(int row, int column) => CreateFireHydrant(row, column, IsHorizontal(), isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Mailbox2 => GetTemplate("Mailbox2");

    public GameObject Mail => GetTemplate("Mail");

    public GameObject GetFireHydrant(bool isHorizontal) => GetTemplate(isHorizontal ? "FireHydrant" : "FireHydrant/Upright");
}
