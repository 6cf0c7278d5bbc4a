using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>Sizes and places of a shop item, plain and chosen.</content>
public static partial class Configs
{
    public static Vector2 WIDTH_HEIGHT_NORMAL => new(198.2f, 173);
    public static Vector2 WIDTH_HEIGHT_SELECT => new(-287.2f, 245);
    public static Vector2 ANCHORED_POSITION_NORMAL => new(0, -13);
    public static Vector2 ANCHORED_POSITION_SELECT => new(0, -3);
    public static Vector2 SIZE_DELTA_NORMAL => new(-73, -47);
    public static Vector2 SIZE_DELTA_SELECT => new(-110, -66);
    public static Color COLOR_ITEM_LEVEL_LOCKED => new(142 / 255f, 142 / 255f, 142 / 255f, 1);
}
