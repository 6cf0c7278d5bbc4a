using System;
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
    private readonly Lazy<Dictionary<string, Type>> scenes;
    private readonly Lazy<Dictionary<string, Type>> templates;

    public TypeCatalog(params Assembly[] assemblies)
    {
        // Loading every type takes as long as opening a window: time enough to do both at once.
        types = Task.Run(() => assemblies.Prepend(typeof(TypeCatalog).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes()).ToArray());
        scenes = new(() => With<SceneAttribute>().ToDictionary(found => found.Attribute.Name, found => found.Type));
        templates = new(() => With<TemplateAttribute>().ToDictionary(found => found.Attribute.Path, found => found.Type));
    }

    /// <summary>Every scene's name.</summary>
    public IEnumerable<string> Scenes => scenes.Value.Keys;

    /// <summary>Every template's path.</summary>
    public IEnumerable<string> Templates => templates.Value.Keys;

    internal Type? FindScene(string name) => scenes.Value.GetValueOrDefault(name);

    internal Type? FindTemplate(string path) => templates.Value.GetValueOrDefault(path);

    /// <summary>Every class that can be made and is, or serves, a T; in the order of their full names.</summary>
    public IEnumerable<Type> Implementing<T>()
        => types.Result.Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false } && typeof(T).IsAssignableFrom(type))
            .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>Every type that carries the attribute itself; one row for each when it may stand there repeatedly.</summary>
    public IEnumerable<(Type Type, T Attribute)> With<T>() where T : Attribute
        => types.Result.SelectMany(type => type.GetCustomAttributes<T>(inherit: false).Select(attribute => (type, attribute)))
            .OrderBy(found => found.type.FullName, StringComparer.Ordinal);
}
