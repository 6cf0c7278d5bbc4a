using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual BallTray CreateBallTray(
        int row, int column, EntityColor color1, EntityColor color2, EntityColor color3, EntityColor color4, bool isInfo)
    {
        var tray = CreateEntity<BallTray>(EntityFactory.Instance!.BallTray, row, column);
        tray.Construct(color1, color2, color3, color4, isInfo);
        return tray;
    }

    public TireTray CreateTireTray(int row, int column, int tireCount, bool isInfo)
    {
        var tray = CreateEntity<TireTray>(EntityFactory.Instance!.TireTray, row, column);
        tray.Construct(tireCount, isInfo);
        return tray;
    }
}

public sealed partial class Board
{
    public override BallTray CreateBallTray(
        int row, int column, EntityColor color1, EntityColor color2, EntityColor color3, EntityColor color4, bool isInfo)
    {
        AddColor(color1);
        AddColor(color2);
        AddColor(color3);
        AddColor(color4);
        return base.CreateBallTray(row, column, color1, color2, color3, color4, isInfo);
    }

    [Kind(EntityType.BallTray, Goal = TargetType.CollectBall, Icon = "objects/ball")]
    internal Entity? ReadBallTray(int row, int column)
    {
        LevelData.GetColor4(_params, out var color1, out var color2, out var color3, out var color4);
        return CreateBallTray(row, column, Swap(color1), Swap(color2), Swap(color3), Swap(color4), isInfo: false);
    }

    [Kind(EntityType.TireTray, Goal = TargetType.CollectTire, Icon = "objects/tire")]
    internal Entity? ReadTireTray(int row, int column)
        => CreateTireTray(row, column, LevelData.GetInt(_params, _createEntityParams.ParamCount, defaultValue: 4), isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject BallTray => GetTemplate("BallTray");

    public GameObject Ball => GetTemplate("Ball");

    public Sprite? GetBall(EntityColor color) => GetSprite("objects/ball", GetPaint(color));

    public GameObject TireTray => GetTemplate("TireTray");

    public GameObject Tire => GetTemplate("Tire");
}
