using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>
/// Small parts that many screens share, by group and name: the template "Parts/GROUP/NAME". Hide one
/// that is no longer needed, and the next caller gets it.
/// </summary>
public static class PrefabFactory
{
    private static readonly PerGame<Dictionary<string, PrefabInfo>> _prefabs = new(static () =>
    {
        var prefabs = new Dictionary<string, PrefabInfo>();
        Game.Current.Scenes.Unloaded += _ =>
        {
            foreach (var prefab in prefabs.Values)
                prefab.ClearInstances();
        };
        return prefabs;
    });

    /// <summary>A visible one below the parent; null without such a template.</summary>
    public static GameObject? GetGameObject(string prefabGroup, string prefabName, Transform? parent)
    {
        var path = $"Parts/{prefabGroup}/{prefabName}";
        if (!_prefabs.Value.TryGetValue(path, out var prefab))
            _prefabs.Value.Add(path, prefab = new PrefabInfo(path));
        return prefab.GetFreeGameObject(parent);
    }

    /// <summary>A template, and the copies made of it in this scene.</summary>
    private sealed class PrefabInfo(string path)
    {
        private readonly List<GameObject> _instances = [];

        public GameObject? GetFreeGameObject(Transform? parent)
        {
            _instances.RemoveAll(static item => !item.Exists());
            return Resources.Find<GameObject>(path) is { } template ? Helper.GetFreeGameObject(_instances, () => template, parent) : null;
        }

        public void ClearInstances() => _instances.Clear();
    }
}
