using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Redirecter CreateRedirecter(int row, int column, Direction direction)
    {
        var redirecter = CreateEntity<Redirecter>(EntityFactory.Instance!.Redirecter, row, column);
        redirecter.Construct(direction);
        return redirecter;
    }

    public RotateRedirecter CreateRotateRedirecter(int row, int column, Direction direction)
    {
        var redirecter = CreateEntity<RotateRedirecter>(EntityFactory.Instance!.RotateRedirecter, row, column);
        redirecter.Construct(direction);
        return redirecter;
    }

    public ColorChanger CreateColorChanger(int row, int column, EntityColor color)
    {
        var changer = CreateEntity<ColorChanger>(EntityFactory.Instance!.ColorChanger, row, column);
        changer.Construct(color);
        return changer;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.Redirecter)]
    internal Entity? ReadRedirecter(int row, int column) => CreateRedirecter(row, column, LevelData.GetDirection(_params));

    [Kind(EntityType.RotateRedirecter)]
    internal Entity? ReadRotateRedirecter(int row, int column) => CreateRotateRedirecter(row, column, LevelData.GetDirection(_params));

    /// <summary>As it can bring back a colour that is gone, no colour leaves the supply of this level.</summary>
    [Kind(EntityType.ColorChanger)]
    internal Entity? ReadColorChanger(int row, int column)
    {
        var color = Swap(LevelData.GetColor(_params));
        if (color != EntityColor.None)
            _removeColorEnabled = false;
        return CreateColorChanger(row, column, color);
    }
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Redirecter)]
    [TokenCheck(EntityType.RotateRedirecter)]
    internal static string? CheckRedirecter(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject Redirecter => GetTemplate("Redirecter");

    public GameObject RotateRedirecter => GetTemplate("RotateRedirecter");

    public GameObject ColorChanger => GetTemplate("ColorChanger");

    /// <summary>Only a picture, like <see cref="ColorFilter"/>: no kind of a level's text stands for it.</summary>
    public GameObject ColorBlocker => GetTemplate("ColorBlocker");

    public GameObject ColorFilter => GetTemplate("ColorFilter");

    public Sprite? GetColorChanger(EntityColor color) => GetSprite("board/colour-changer", GetPaint(color));
}
