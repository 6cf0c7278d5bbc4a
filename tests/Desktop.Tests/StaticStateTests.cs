using System;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using Engine;
using Xunit;

namespace JollyJunction.Tests;

/// <summary>Several games run side by side in one process, so a type may keep nothing that changes.</summary>
public class StaticStateTests
{
    private const BindingFlags Everything = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly string[] _allowed = ["Engine.Game._current", "Engine.PerGameSlots._count"];

    private static readonly Assembly[] _ours =
        [typeof(Game).Assembly, typeof(Engine.Desktop.DesktopHost).Assembly, typeof(Nimbril.Messenger).Assembly,
            Assembly.Load("JollyJunction")];

    [Fact]
    public void No_type_keeps_mutable_static_state()
    {
        var faults = _ours.SelectMany(assembly => assembly.GetTypes())
            .Where(type => !IsCompilersOwn(type))
            .SelectMany(type => type.GetFields(Everything | BindingFlags.Static))
            .Where(field => !field.IsLiteral && (!field.IsInitOnly || IsMutable(field.FieldType)))
            .Select(field => $"{field.DeclaringType}.{field.Name}")
            .Except(_allowed)
            .ToList();

        Assert.True(faults.Count == 0, "These can change, and every game in the process would see it. Make each a PerGame<T>, or, "
            + $"when it never changes, a readonly array, FrozenDictionary or FrozenSet:\n{string.Join('\n', faults)}");
    }

    /// <summary>Such as the places where it keeps lambdas, and the JSON readers that it generates.</summary>
    private static bool IsCompilersOwn(Type type)
        => type.Name.Contains('<') || type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.BaseType == typeof(JsonSerializerContext);

    private static bool IsMutable(Type type)
    {
        if (type.Namespace is "System.Collections.Generic" or "System.Collections.Concurrent" or "System.Collections")
            return !type.IsInterface;
        return _ours.Contains(type.Assembly) && type.IsClass && !IsPerGame(type)
            && type.GetFields(Everything | BindingFlags.Instance).Any(field => !field.IsInitOnly && !IsParameter(field));
    }

    /// <summary>Of the type's own constructor; nobody changes those.</summary>
    private static bool IsParameter(FieldInfo field) => field.Name.EndsWith(">P", StringComparison.Ordinal);

    private static bool IsPerGame(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PerGame<>);
}
