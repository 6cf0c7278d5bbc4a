using System.Linq;

namespace Nimbril;

/// <content>Tokens as the readers take them: the kind's id and its fields.</content>
public sealed partial class LevelData
{
    public static string Serialize(EntityType entityType) => Token(entityType);

    public static string Serialize(EntityType entityType, int value) => Token(entityType, value);

    public static string Serialize(EntityType entityType, bool boolValue) => Token(entityType, boolValue.ToInt());

    public static string Serialize(EntityType entityType, EntityColor color) => Token(entityType, color.ToId());

    public static string Serialize(EntityType entityType, Direction direction) => Token(entityType, direction.ToId());

    public static string Serialize(EntityType entityType, int level, EntityColor color) => Token(entityType, level, color.ToId());

    public static string Serialize(EntityType entityType, EntityColor color, int intValue) => Token(entityType, color.ToId(), intValue);

    /// <summary>The direction is written first.</summary>
    public static string Serialize(EntityType entityType, EntityColor color, Direction direction)
        => Token(entityType, direction.ToId(), color.ToId());

    public static string Serialize(EntityType entityType, params EntityColor[] colors)
        => Token(entityType, [.. colors.Select(static color => color.ToId())]);

    public static string Serialize(EntityType entityType, Direction direction, int value) => Token(entityType, direction.ToId(), value);

    public static string Serialize(EntityType entityType, Direction direction, bool value)
        => Token(entityType, direction.ToId(), value.ToInt());

    public static string Serialize(EntityType entityType, Direction direction, int linkRow, int linkColumn)
        => Token(entityType, direction.ToId(), linkRow, linkColumn);

    public static string Serialize(EntityType entityType, int intValue1, int intValue2) => Token(entityType, intValue1, intValue2);

    public static string Serialize(EntityType entityType, int intValue, bool boolValue) => Token(entityType, intValue, boolValue.ToInt());

    public static string Serialize(EntityType entityType, int intValue1, int intValue2, Direction direction)
        => Token(entityType, intValue1, intValue2, direction.ToId());

    public static string Serialize(EntityType entityType, int intValue1, int intValue2, bool boolValue)
        => Token(entityType, intValue1, intValue2, boolValue.ToInt());

    private static string Token(EntityType entityType, params int[] fields) => string.Join(ParamSeparator, [entityType.ToId(), .. fields]);
}
