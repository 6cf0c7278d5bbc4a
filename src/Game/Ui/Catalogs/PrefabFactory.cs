using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>
/// Small parts that many screens share, by group and name: the template "Parts/GROUP/NAME". Who no longer needs one hides
/// it, and the next who asks gets it.
/// </summary>
public static class PrefabFactory
{
    private static readonly PerGame<Dictionary<string, List<GameObject>>> _instances = new(static () =>
    {
        var instances = new Dictionary<string, List<GameObject>>();
        Game.Current.Scenes.Unloaded += _ => instances.Clear();
        return instances;
    });

    /// <summary>A visible one below the parent; none without such a template.</summary>
    public static GameObject? GetGameObject(string prefabGroup, string prefabName, Transform? parent)
    {
        var path = $"Parts/{prefabGroup}/{prefabName}";
        if (Resources.Find<GameObject>(path) is not { } template)
            return null;
        if (!_instances.Value.TryGetValue(path, out var instances))
            _instances.Value.Add(path, instances = []);
        instances.RemoveAll(static item => !item.Exists());
        return Helper.GetFreeGameObject(instances, () => template, parent);
    }
}
