/*
 * Creates the bombs through CreateEntity with a template from EntityFactory. The readers on Board,
 * marked with an entity kind, call the same create methods, so a colour bomb read from a level
 * also has its colour registered before it is built and painted.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual ColorBomb CreateColorBomb(int row, int column, EntityColor color)
    {
        var bomb = CreateEntity<ColorBomb>(EntityFactory.Instance!.ColorBomb, row, column);
        bomb.Construct(color);
        return bomb;
    }

    public SnowBomb CreateSnowBomb(int row, int column) => CreateEntity<SnowBomb>(EntityFactory.Instance!.SnowBomb, row, column);
}

public sealed partial class Board
{
    public override ColorBomb CreateColorBomb(int row, int column, EntityColor color)
    {
        // The base method only builds and paints the bomb, so the colour is made known to the
        // board here.
        AddColor(color);
        return base.CreateColorBomb(row, column, color);
    }

    [Kind(EntityType.ColorBomb)]
    internal Entity? ReadColorBomb(int row, int column) => CreateColorBomb(row, column, Swap(LevelData.GetColor(_params)));

    [Kind(EntityType.SnowBomb)]
    internal Entity? ReadSnowBomb(int row, int column) => CreateSnowBomb(row, column);
}

public sealed partial class EntityFactory
{
    public GameObject ColorBomb => GetTemplate("ColorBomb");

    /// <summary>
    /// A colour without a paint uses the name "none", so the lookup still gets a paint name.
    /// </summary>
    public Sprite? GetColorBomb(EntityColor color) => GetSprite("objects/colour-bomb", GetPaint(color) ?? "none");

    public GameObject SnowBomb => GetTemplate("SnowBomb");
}
