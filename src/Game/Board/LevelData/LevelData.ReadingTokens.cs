using System;

namespace Nimbril;

/// <content>
/// The numbers of a token, after <see cref="SplitParams"/>: the kind first, then its fields. Colours and directions that
/// there aren't read as None.
/// </content>
public sealed partial class LevelData
{
    public static EntityType GetEntityType(int[] @params)
        => @params[0].IdToEntityType() is var type && Enum.IsDefined(type) ? type : EntityType.None;

    public static int GetInt(int[] @params, int count, int defaultValue) => count < 2 ? defaultValue : @params[1];

    public static int GetLevel(int[] @params, int count, int defaultLevel) => GetInt(@params, count, defaultLevel);

    public static bool GetBool(int[] @params, int count, bool defaultValue) => count < 2 ? defaultValue : @params[1] > 0;

    public static EntityColor GetColor(int[] @params) => ToColor(@params[1]);

    public static Direction GetDirection(int[] @params) => ToDirection(@params[1]);

    public static void GetLevelColor(int[] @params, out int level, out EntityColor color)
        => (level, color) = (@params[1], ToColor(@params[2]));

    public static void GetColorLevel(int[] @params, int count, out EntityColor color, out int level)
        => (color, level) = (ToColor(@params[1]), count < 3 ? 1 : @params[2]);

    public static void GetColorInt(int[] @params, out EntityColor color, out int intValue)
        => (color, intValue) = (ToColor(@params[1]), @params[2]);

    /// <summary>The direction stands first.</summary>
    public static void GetColorDirection(int[] @params, out EntityColor color, out Direction direction)
        => (direction, color) = (ToDirection(@params[1]), ToColor(@params[2]));

    public static void GetColorColor(int[] @params, out EntityColor color1, out EntityColor color2)
        => (color1, color2) = (ToColor(@params[1]), ToColor(@params[2]));

    public static void GetColor4(
        int[] @params, out EntityColor color1, out EntityColor color2, out EntityColor color3, out EntityColor color4)
    {
        GetColorColor(@params, out color1, out color2);
        (color3, color4) = (ToColor(@params[3]), ToColor(@params[4]));
    }

    public static void GetDirectionInt(int[] @params, out Direction direction, out int value)
        => (direction, value) = (ToDirection(@params[1]), @params[2]);

    public static void GetDirectionBool(int[] @params, out Direction direction, out bool value)
        => (direction, value) = (ToDirection(@params[1]), @params[2] > 0);

    public static void GetDirectionLinkCell(int[] @params, out Direction direction, out int row, out int column)
        => (direction, row, column) = (ToDirection(@params[1]), @params[2], @params[3]);

    public static void GetLinkCell(int[] @params, out int row, out int column) => GetIntInt(@params, out row, out column);

    public static void GetIntInt(int[] @params, out int intValue1, out int intValue2)
        => (intValue1, intValue2) = (@params[1], @params[2]);

    public static void GetIntBool(int[] @params, out int intValue, out bool boolValue)
        => (intValue, boolValue) = (@params[1], @params[2] > 0);

    public static void GetIntIntDirection(int[] @params, out int intValue1, out int intValue2, out Direction direction)
        => (intValue1, intValue2, direction) = (@params[1], @params[2], ToDirection(@params[3]));

    public static void GetIntIntBool(int[] @params, out int intValue1, out int intValue2, out bool boolValue)
        => (intValue1, intValue2, boolValue) = (@params[1], @params[2], @params[3] > 0);

    internal static EntityColor ToColor(int id) => id is > 0 and <= ColorCount ? id.IdToEntityColor() : EntityColor.None;

    internal static Direction ToDirection(int id) => id is > 0 and <= 4 ? id.IdToDirection() : Direction.None;
}
