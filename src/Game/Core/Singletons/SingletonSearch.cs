using Engine;

namespace Nimbril;

internal static class SingletonSearch
{
    /// <summary>The first active component of the kind in the loaded scene, then among the kept objects.</summary>
    public static T? Find<T>() where T : Component
    {
        var scenes = Game.Current.Scenes;
        return Find<T>(scenes.Active) ?? Find<T>(scenes.Kept);
    }

    private static T? Find<T>(Scene scene) where T : Component
    {
        foreach (var root in scene.Roots)
        {
            if (root.Exists() && root.GetComponentInChildren<T>() is { } found)
                return found;
        }
        return null;
    }
}
