using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The registry of the kinds that make their own entities and bring their own goal.</summary>
public static class EntityHelper
{
    private static readonly PerGame<Registry> _registry = new(() => new Registry());

    private static Registry Maps
    {
        get
        {
            LazyInit();
            return _registry.Value;
        }
    }

    /// <summary>Whoever asks first pays for it; later calls do nothing.</summary>
    public static void LazyInit()
    {
        if (_registry.Value.IsInited)
            return;
        _registry.Value.IsInited = true;
        foreach (var type in Game.Current.Types.Implementing<IEntityRegistration>())
            ((IEntityRegistration)System.Activator.CreateInstance(type)!).Init();
    }

    /// <summary>Once for each kind, and for each goal.</summary>
    public static void AddEntity(EntityType entityType, EntityAdapter entityAdapter)
    {
        var maps = Maps;
        if (entityAdapter.CreateEntityFunc is { } create)
            maps.CreateEntityFuncs.Add(entityType, create);
        if (entityAdapter.TargetType == TargetType.None)
            return;
        maps.TargetTypes.Add(entityType, entityAdapter.TargetType);
        maps.Targets.Add(entityAdapter.TargetType, (entityType, entityAdapter));
    }

    public static bool CanCreate(EntityType entityType) => Maps.CreateEntityFuncs.ContainsKey(entityType);

    /// <summary>None when the kind has no creation of its own.</summary>
    public static Entity? CreateEntity(EntityType entityType, int row, int column, CreateEntityParams createEntityParams)
        => Maps.CreateEntityFuncs.GetValueOrDefault(entityType)?.Invoke(row, column, createEntityParams);

    public static TargetType GetTargetType(EntityType entityType) => Maps.TargetTypes.GetValueOrDefault(entityType, TargetType.None);

    public static EntityType GetEntityType(TargetType targetType)
        => Maps.Targets.TryGetValue(targetType, out var target) ? target.Type : EntityType.None;

    public static Sprite? GetTargetIcon(TargetType targetType) => Maps.Targets.GetValueOrDefault(targetType).Adapter?.TargetIcon;

    public static string? GetTargetDescription(TargetType targetType)
        => Maps.Targets.GetValueOrDefault(targetType).Adapter?.TargetDescriptionFunc?.Invoke();

    private sealed class Registry
    {
        public bool IsInited { get; set; }

        public Dictionary<EntityType, CreateEntityFunc> CreateEntityFuncs { get; } = [];

        public Dictionary<EntityType, TargetType> TargetTypes { get; } = [];

        public Dictionary<TargetType, (EntityType Type, EntityAdapter Adapter)> Targets { get; } = [];
    }
}

/// <summary>Registers one or more kinds at start-up. Write a class, and it is found by its type.</summary>
public interface IEntityRegistration
{
    void Init();
}
