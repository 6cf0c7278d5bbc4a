using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;

namespace Engine;

/// <summary>
/// What the game's assemblies hold, found by type and attribute, so that nothing new needs a central list. It never
/// changes once made: make one and share it between games.
/// </summary>
public sealed class TypeCatalog
{
    private readonly Type[] types;
    private readonly Dictionary<string, Type> scenes;
    private readonly Dictionary<string, Type> templates;

    public TypeCatalog(params Assembly[] assemblies)
    {
        types = [.. assemblies.Prepend(typeof(TypeCatalog).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes())];
        scenes = With<SceneAttribute>().ToDictionary(found => found.Attribute.Name, found => found.Type);
        templates = With<TemplateAttribute>().ToDictionary(found => found.Attribute.Path, found => found.Type);
    }

    /// <summary>Every scene's name.</summary>
    public IEnumerable<string> Scenes => scenes.Keys;

    /// <summary>Every template's path.</summary>
    public IEnumerable<string> Templates => templates.Keys;

    internal Type? FindScene(string name) => scenes.GetValueOrDefault(name);

    internal Type? FindTemplate(string path) => templates.GetValueOrDefault(path);

    /// <summary>Every class that can be made and is, or serves, a T; in the order of their full names.</summary>
    public IEnumerable<Type> Implementing<T>()
        => types.Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false } && typeof(T).IsAssignableFrom(type))
            .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>Every type that carries the attribute itself; one row for each when it may stand there repeatedly.</summary>
    public IEnumerable<(Type Type, T Attribute)> With<T>() where T : Attribute
        => types.SelectMany(type => type.GetCustomAttributes<T>(inherit: false).Select(attribute => (type, attribute)))
            .OrderBy(found => found.type.FullName, StringComparer.Ordinal);
}
