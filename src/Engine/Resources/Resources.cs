using System;
using System.Collections.Generic;
using System.Linq;

namespace Engine;

/// <summary>
/// Everything that can be asked for by path: templates (<see cref="GameObject"/>), sprites, texts (string), sounds,
/// clips and configuration objects. A path has no extension. What is loaded stays loaded,
/// but for sprites that are given back.
/// </summary>
public static class Resources
{
    private static readonly PerGame<ResourceStore> _store = new(() => new ResourceStore());

    /// <summary>Null, with a log line, when there is nothing of that kind at the path.</summary>
    public static T? Load<T>(string path) where T : class => _store.Value.Load(typeof(T), path, isAsked: true) as T;

    /// <summary>The same without the log line: for trying several places.</summary>
    public static T? Find<T>(string path) where T : class => _store.Value.Load(typeof(T), path, isAsked: false) as T;

    /// <summary>For a large picture that nobody shows any more; it is loaded anew when it is asked for again.</summary>
    public static void UnloadSprite(string path)
    {
        _store.Value.Forget(typeof(Sprite), path);
        Game.Current.Host.Sprites.Unload(path);
    }
}

/// <summary>Loads one kind of thing. Write a class, and it is found by its type.</summary>
public abstract class ResourceLoader
{
    /// <summary>What it makes.</summary>
    public abstract Type Kind { get; }

    /// <summary>Null when there is nothing at the path. Throws for what is there but broken; the log names it then.</summary>
    public abstract object? Load(string path);

    /// <summary>What stands visibly in the place of something broken; null by default.</summary>
    public virtual object? Placeholder => null;
}

/// <summary>Makes a class loadable as a configuration object: one instance, by this path.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ResourceAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

internal sealed class ResourceStore
{
    private readonly Dictionary<(Type, string), object?> _loaded = [];
    private readonly SpriteLoader _sprites = new();

    private Dictionary<Type, ResourceLoader> Loaders => field ??= Game.Current.Types.Implementing<ResourceLoader>()
        .Select(static type => (ResourceLoader)Activator.CreateInstance(type)!).ToDictionary(static loader => loader.Kind);

    private Dictionary<string, Type> Objects => field ??= Game.Current.Types.With<ResourceAttribute>()
        .ToDictionary(static found => found.Attribute.Path, static found => found.Type);

    public void Forget(Type kind, string path) => _loaded.Remove((kind, path));

    public object? Load(Type kind, string path, bool isAsked)
    {
        if (_loaded.TryGetValue((kind, path), out var known))
            return known;
        // The first picture needs only sprites, and must not wait for the search through all types.
        var loader = kind == _sprites.Kind ? _sprites : Loaders.GetValueOrDefault(kind);
        object? result = null;
        try
        {
            if (loader is not null)
                result = loader.Load(path);
            else if (Objects.TryGetValue(path, out var type) && kind.IsAssignableFrom(type))
                result = Activator.CreateInstance(type);
        }
        catch (Exception fault)
        {
            Log.Error($"{kind.Name} \"{path}\" is broken: {(fault.InnerException ?? fault).Message}");
            return _loaded[(kind, path)] = loader?.Placeholder;
        }
        if (result is null && !isAsked)
            return null;
        if (result is null)
            Log.Warning($"There is no {kind.Name} \"{path}\".");
        _loaded[(kind, path)] = result;
        return result;
    }
}

internal sealed class TemplateLoader : ResourceLoader
{
    public override Type Kind => typeof(GameObject);

    public override object? Load(string path)
        => Game.Current.Types.FindTemplate(path) is { } type ? Prototype.Create(type, path) : null;
}

internal sealed class SpriteLoader : ResourceLoader
{
    public override Type Kind => typeof(Sprite);

    public override object? Load(string path) => Game.Current.Host.Sprites.Load(path);
}

/// <summary>Text files: levels, tables, languages. The first of the usual endings that is there.</summary>
internal sealed class TextLoader : ResourceLoader
{
    private static readonly string[] _endings = [".txt", ".csv", ".json"];

    public override Type Kind => typeof(string);

    public override object? Load(string path)
    {
        foreach (var ending in _endings)
        {
            if (Game.Current.Host.Assets.ReadText(path + ending) is { } text)
                return text;
        }
        return null;
    }
}
