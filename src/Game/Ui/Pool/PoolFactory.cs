using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>All that the pool can hand out: every class with a <see cref="PoolTemplateAttribute"/>.</summary>
public static class PoolFactory
{
    /// <summary>Templates are built when they are first asked for.</summary>
    private static readonly PerGame<List<PoolTemplateAttribute>> _poolObjects = new(FindAll);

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
