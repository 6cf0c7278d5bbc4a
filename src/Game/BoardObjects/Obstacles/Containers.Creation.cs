/*
 * Creates containers from level data and picks their templates and sprites. BaseBoard makes and
 * constructs the box; Board adds what play needs, which is counting the colour and hiding the
 * contents of the cell.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual Container CreateContainer(int row, int column, EntityColor color, int level)
    {
        var container = CreateEntity<Container>(EntityFactory.Instance!.Container, row, column, hasOffset: true);
        container.Construct(color, level);
        return container;
    }

    public Container1x2 CreateContainer1x2(int row, int column, bool isHorizontal)
    {
        var container = CreateEntity<Container1x2>(EntityFactory.Instance!.GetContainer1x2(isHorizontal), row, column);
        container.Construct(isHorizontal);
        return container;
    }
}

public sealed partial class Board
{
    public override Container CreateContainer(int row, int column, EntityColor color, int level)
    {
        // Obstacle.OnDestroyed calls RemoveColor for the same colour, so the two must stay in
        // balance.
        AddColor(color);
        var container = base.CreateContainer(row, column, color, level);
        // Hides through the box's Cell, so the box must have been created first.
        container.Activate();
        return container;
    }

    [Kind(EntityType.Container)]
    internal Entity? ReadContainer(int row, int column)
    {
        LevelData.GetColorLevel(_params, _createEntityParams.ParamCount, out var color, out var level);
        // The colour goes through Swap before the box is made, so AddColor counts the swapped one.
        return CreateContainer(row, column, Swap(color), level);
    }

    [Kind(EntityType.Container1x2)]
    internal Entity? ReadContainer1x2(int row, int column) => CreateContainer1x2(row, column, IsHorizontal());
}

public sealed partial class EntityFactory
{
    public GameObject Container => GetTemplate("Container");

    /// <summary>
    /// A colour without paint gets the "none" drawing, the same that the template starts with.
    /// </summary>
    public Sprite? GetContainerSprite(EntityColor color) => GetSprite("objects/container", GetPaint(color) ?? "none");

    public GameObject GetContainer1x2(bool isHorizontal) => GetTemplate(isHorizontal ? "Container1x2" : "Container1x2/Upright");
}
