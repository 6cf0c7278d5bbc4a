using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// What the game's assemblies hold, found by type and attribute, so that nothing new needs a central list. It never
/// changes once made: make one and share it between games. Types come in the order of their full names.
/// </summary>
public sealed class TypeCatalog(params Assembly[] assemblies)
{
    // Loading every type takes longer than opening a window, so the first picture doesn't wait for it.
    private readonly Task<Contents> _contents = Task.Run(() => new Contents(assemblies));

    /// <summary>The builder of a scene that is found at once, while the other types are still being loaded.</summary>
    public Type? FirstScene { get; init; }

    /// <summary>Every scene's name.</summary>
    public IEnumerable<string> Scenes => _contents.Result.Scenes.Keys;

    /// <summary>Every template's path.</summary>
    public IEnumerable<string> Templates => _contents.Result.Templates.Keys;

    internal Type? FindScene(string name)
        => FirstScene?.GetCustomAttribute<SceneAttribute>()?.Name == name ? FirstScene : _contents.Result.Scenes.GetValueOrDefault(name);

    internal Type? FindTemplate(string path) => _contents.Result.Templates.GetValueOrDefault(path);

    /// <summary>Every class that can be made and is, or serves, a T.</summary>
    public IEnumerable<Type> Implementing<T>()
        => Array.FindAll(_contents.Result.Types,
            type => typeof(T).IsAssignableFrom(type) && type is { IsAbstract: false, IsGenericTypeDefinition: false });

    /// <summary>Every type that carries the attribute itself; one row for each when it may stand there repeatedly.</summary>
    public IEnumerable<(Type Type, T Attribute)> With<T>() where T : Attribute => _contents.Result.With<T>();

    private sealed class Contents
    {
        private readonly List<(Type Type, object Attribute)> _attributes = [];

        public Contents(Assembly[] assemblies)
        {
            Types = [.. assemblies.Prepend(typeof(TypeCatalog).Assembly).Distinct().SelectMany(assembly => assembly.GetTypes())
                .Where(type => !IsCompilersOwn(type)).OrderBy(type => type.FullName, StringComparer.Ordinal)];
            foreach (var type in Types)
            {
                foreach (var attribute in type.GetCustomAttributes(inherit: false))
                    _attributes.Add((type, attribute));
            }
            Scenes = With<SceneAttribute>().ToDictionary(found => found.Attribute.Name, found => found.Type);
            Templates = With<TemplateAttribute>().ToDictionary(found => found.Attribute.Path, found => found.Type);
        }

        public Type[] Types { get; }

        public Dictionary<string, Type> Scenes { get; }

        public Dictionary<string, Type> Templates { get; }

        private static bool IsCompilersOwn(Type type) => type.Name.StartsWith('<');

        public IEnumerable<(Type Type, T Attribute)> With<T>() where T : Attribute
        {
            foreach (var (type, attribute) in _attributes)
            {
                if (attribute is T found)
                    yield return (type, found);
            }
        }
    }
}
