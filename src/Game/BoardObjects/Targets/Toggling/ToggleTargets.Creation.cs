using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public TargetToggle CreateConstruction(int row, int column, bool isInfo)
        => CreateEntity<TargetToggle>(EntityFactory.Instance!.Construction, row, column,
            site => site.Construct(EntityType.Construction, TargetType.CollectConstruction, Configs.ConstructionScore, isInfo));

    public TrophyBox CreateTrophyBox(int row, int column, bool isOpened, bool isInfo)
        => CreateEntity<TrophyBox>(EntityFactory.Instance!.TrophyBox, row, column, box => box.Construct(isOpened, isInfo));
}

public sealed partial class Board
{
    [TokenReader(EntityType.Construction)]
    internal Entity? ReadConstruction(int row, int column) => CreateConstruction(row, column, isInfo: false);

    [TokenReader(EntityType.TrophyBox)]
    internal Entity? ReadTrophyBox(int row, int column)
        => CreateTrophyBox(row, column, LevelData.GetBool(_params, _createEntityParams.ParamCount, defaultValue: true), isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Construction => GetTemplate("Construction");

    public GameObject TrophyBox => GetTemplate("TrophyBox");

    public GameObject StarBox => GetTemplate("StarBox");
}
