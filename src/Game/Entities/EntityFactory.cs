using System;
using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Nimbril;

/// <summary>
/// The catalogue of everything that stands on a board: templates, and the pictures that a kind picks by colour,
/// direction or level. Each kind adds its own lookups in its <c>.Creation.cs</c>.
/// </summary>
[Resource("Classic/EntityFactory")]
public sealed partial class EntityFactory : SingletonScriptableObject<EntityFactory>
{
    private static readonly string[] _paints = ["red", "green", "blue", "yellow", "purple"];

    private readonly Dictionary<string, TripleSprite> _views = [];
    private readonly Dictionary<(string Name, Direction Direction), GameObject> _turned = [];

    /// <summary>The template of the name among those of entities.</summary>
    private static GameObject GetTemplate(string name)
        => Resources.Load<GameObject>("Entities/" + name)
            ?? throw new InvalidOperationException($"There is no template of the entity {name}.");

    /// <summary>For kinds whose template has their own name.</summary>
    internal static GameObject GetTemplate(EntityType type) => GetTemplate(type.ToString());

    /// <summary>For kinds that are built facing one way: the same template, once for each direction.</summary>
    private GameObject GetTurned<T>(string name, Direction direction, Action<GameObject, Direction> turn) where T : Template, new()
    {
        if (!_turned.TryGetValue((name, direction), out var template))
        {
            _turned[(name, direction)] = template = Prototype.Create(name, root =>
            {
                new T().Build(root);
                turn(root, direction);
            });
        }
        return template;
    }

    /// <summary>A vehicle from the front, the side and behind: three drawings with the endings -down, -right and -up.</summary>
    private TripleSprite GetViews(string path, string? paint = null)
    {
        var key = paint is null ? path : $"{path}:{paint}";
        if (!_views.TryGetValue(key, out var views))
            _views[key] = views = new TripleSprite(GetSprite($"{path}-down", paint), GetSprite($"{path}-right", paint),
                GetSprite($"{path}-up", paint));
        return views;
    }

    private static Sprite? GetSprite(string path, string? paint = null) => Resources.Load<Sprite>(paint is null ? path : $"{path}:{paint}");

    /// <summary>Things that wear down have a drawing for each level, with the endings -1 and so on.</summary>
    private static Sprite? GetLevelSprite(string path, int level, int count, string? paint = null)
        => GetSprite(string.Create(CultureInfo.InvariantCulture, $"{path}-{Math.Clamp(level, 1, count)}"), paint);

    private static TripleSprite GetThreeLevels(string path)
        => new(GetLevelSprite(path, 1, 3), GetLevelSprite(path, 2, 3), GetLevelSprite(path, 3, 3));

    /// <summary>None leaves a drawing in its own colours.</summary>
    private static string? GetPaint(EntityColor color) => color == EntityColor.None ? null : _paints[(int)color];
}
