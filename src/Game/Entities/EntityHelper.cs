using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The registry of the kinds that bring their own goal.</summary>
public static partial class EntityHelper
{
    private static readonly PerGame<Dictionary<EntityType, TargetType>> _targetTypes = new(() => []);
    private static readonly PerGame<Dictionary<TargetType, EntityType>> _entityTypes = new(() => []);

    public static TargetType GetTargetType(EntityType entityType) => _targetTypes.Value.GetValueOrDefault(entityType, TargetType.None);

    public static EntityType GetEntityType(TargetType targetType) => _entityTypes.Value.GetValueOrDefault(targetType, EntityType.None);
}
