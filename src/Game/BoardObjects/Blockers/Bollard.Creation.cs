using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Bollard CreateBollard(int row, int column, bool status)
    {
        var bollard = CreateEntity<Bollard>(EntityFactory.Instance!.Bollard, row, column);
        bollard.Construct(status);
        return bollard;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.Bollard)]
    internal Entity? ReadBollard(int row, int column)
        => CreateBollard(row, column, LevelData.GetBool(_params, _createEntityParams.ParamCount, defaultValue: true));
}

public sealed partial class EntityFactory
{
    public GameObject Bollard => GetTemplate("Bollard");
}
