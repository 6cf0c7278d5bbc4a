using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Names templates that a bundle has brought. It is found by its type, and asked when the pool lacks something.</summary>
public interface IBundledTemplates
{
    /// <summary>Null for those that are not loaded.</summary>
    IEnumerable<GameObject?> Templates { get; }
}

/// <summary>All that the pool can hand out: every class with a <see cref="PoolTemplateAttribute"/>.</summary>
public static class PoolFactory
{
    /// <summary>Templates are built when they are first asked for.</summary>
    private static readonly PerGame<List<PoolTemplateAttribute>> _poolObjects = new(FindAll);

    private static readonly PerGame<List<IBundledTemplates>> _bundles = new(static ()
        => [.. Game.Current.Types.Implementing<IBundledTemplates>().Select(Activator.CreateInstance).Cast<IBundledTemplates>()]);

    public static GameObject? FindBundled(Type poolType)
        => _bundles.Value.SelectMany(static bundle => bundle.Templates)
            .FirstOrDefault(template => template?.GetComponent<IPool>()?.PoolType == poolType);

    /// <summary>Calls back with each template and whether everyone gets the same copy of it.</summary>
    public static void GetPoolObject(Callback<PoolTemplateAttribute, bool> callback)
    {
        foreach (var template in _poolObjects.Value)
            callback(template, !template.IsMultiple);
    }

    private static List<PoolTemplateAttribute> FindAll()
    {
        var result = new List<PoolTemplateAttribute>();
        foreach (var (_, attribute) in Game.Current.Types.With<PoolTemplateAttribute>())
            result.Add(attribute);
        return result;
    }
}
