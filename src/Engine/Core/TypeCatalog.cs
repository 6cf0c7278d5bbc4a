using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// What the game's assemblies hold, found by type and attribute, so that nothing new needs a central list. It never
/// changes once made: make one and share it between games.
/// </summary>
public sealed class TypeCatalog
{
    private readonly Task<Type[]> types;
    private readonly ConcurrentDictionary<Type, Array> attributes = [];
    private readonly Task<Dictionary<string, Type>> scenes;
    private readonly Task<Dictionary<string, Type>> templates;

    public TypeCatalog(params Assembly[] assemblies)
    {
        // Loading every type takes as long as opening a window: time enough to do both at once.
        types = Task.Run(() => assemblies.Prepend(typeof(TypeCatalog).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes()).ToArray());
        scenes = ByName<SceneAttribute>(scene => scene.Name);
        templates = ByName<TemplateAttribute>(template => template.Path);
    }

    private Task<Dictionary<string, Type>> ByName<T>(Func<T, string> getName) where T : Attribute
        => types.ContinueWith(_ => With<T>().ToDictionary(found => getName(found.Attribute), found => found.Type), TaskScheduler.Default);

    /// <summary>Every scene's name.</summary>
    public IEnumerable<string> Scenes => scenes.Result.Keys;

    /// <summary>Every template's path.</summary>
    public IEnumerable<string> Templates => templates.Result.Keys;

    internal Type? FindScene(string name) => scenes.Result.GetValueOrDefault(name);

    internal Type? FindTemplate(string path) => templates.Result.GetValueOrDefault(path);

    /// <summary>Every class that can be made and is, or serves, a T; in the order of their full names.</summary>
    public IEnumerable<Type> Implementing<T>()
        => types.Result.Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false } && typeof(T).IsAssignableFrom(type))
            .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>Every type that carries the attribute itself; one row for each when it may stand there repeatedly.</summary>
    public IReadOnlyList<(Type Type, T Attribute)> With<T>() where T : Attribute => ((Type, T)[])attributes.GetOrAdd(typeof(T), _ => Find<T>());

    private (Type Type, T Attribute)[] Find<T>() where T : Attribute
        => [.. types.Result.SelectMany(type => type.GetCustomAttributes<T>(inherit: false).Select(attribute => (type, attribute)))
            .OrderBy(found => found.type.FullName, StringComparer.Ordinal)];
}
