/*
 * Builds three lookup tables by reflection from the methods of Board that carry a KindAttribute,
 * and answers questions about kinds and goals from them. The Registry fills the tables in its
 * constructor, and nothing here changes them afterwards. CreateEntity goes from a kind to its
 * reader on the board; the other lookups lead between kinds, goals and icons, with None or null
 * for what isn't declared.
 */
using System;
using System.Collections.Generic;
using System.Reflection;
using Engine;

namespace Nimbril;

/// <summary>All kinds of entities and their goals, as each declares itself with <see cref="KindAttribute"/>.</summary>
public static class EntityHelper
{
    private static readonly Registry _registry = new();

    /// <summary>Whether a level's text may name this kind.</summary>
    public static bool CanCreate(EntityType entityType) => _registry.Kinds.ContainsKey(entityType);

    /// <summary>Null when the kind puts nothing of its own there, or isn't known.</summary>
    public static Entity? CreateEntity(EntityType entityType, int row, int column, CreateEntityParams createEntityParams)
        => _registry.Kinds.GetValueOrDefault(entityType)?.CreateEntityFunc(row, column, createEntityParams);

    public static TargetType GetTargetType(EntityType entityType) => _registry.TargetTypes.GetValueOrDefault(entityType, TargetType.None);

    /// <summary>
    /// A kind and its fruit both lead to the goal, but the goal leads back to the fruit when there
    /// is one.
    /// </summary>
    public static EntityType GetEntityType(TargetType targetType)
        => GetKind(targetType) is not { } kind ? EntityType.None : kind.Fruit != EntityType.None ? kind.Fruit : kind.EntityType;

    public static Sprite? GetTargetIcon(TargetType targetType) => _registry.Goals.GetValueOrDefault(targetType)?.TargetIcon;

    /// <summary>The kind that declares the goal.</summary>
    public static KindAttribute? GetKind(TargetType targetType) => _registry.Goals.GetValueOrDefault(targetType)?.Kind;

    private sealed class Registry
    {
        public Registry()
        {
            // NonPublic finds internal and private readers and passes over public ones;
            // DeclaredOnly passes over those inherited from BaseBoard.
            foreach (var method in typeof(Board).GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.GetCustomAttribute<KindAttribute>() is not { } kind)
                    continue;
                // The delegate isn't bound to a board, so one serves them all. Binding throws if a
                // reader's parameters aren't a row and a column.
                var read = method.CreateDelegate<Func<Board, int, int, Entity?>>();
                AddEntity(kind.EntityType, new EntityAdapter(kind,
                    (row, column, createParams) => read((Board)createParams.Board, row, column)));
            }
        }

        public Dictionary<EntityType, EntityAdapter> Kinds { get; } = [];

        public Dictionary<EntityType, TargetType> TargetTypes { get; } = [];

        public Dictionary<TargetType, EntityAdapter> Goals { get; } = [];

        /// <summary>Once for each kind, and for each goal.</summary>
        private void AddEntity(EntityType entityType, EntityAdapter entityAdapter)
        {
            // Add throws on a second reader for the same kind, and below for the same goal, so a
            // double declaration fails while the registry is built.
            Kinds.Add(entityType, entityAdapter);
            if (entityAdapter.TargetType == TargetType.None)
                return;
            Goals.Add(entityAdapter.TargetType, entityAdapter);
            TargetTypes.Add(entityType, entityAdapter.TargetType);
            if (entityAdapter.Kind.Fruit != EntityType.None)
                TargetTypes.Add(entityAdapter.Kind.Fruit, entityAdapter.TargetType);
        }
    }
}
