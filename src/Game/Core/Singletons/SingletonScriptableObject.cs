using Engine;

namespace Nimbril;

/// <summary>
/// A configuration or catalog asset, loaded at the first use: from the build's own folder, else from the default one,
/// else by its bare name.
/// </summary>
public abstract class SingletonScriptableObject<T> where T : SingletonScriptableObject<T>
{
    private static readonly PerGame<T?> _instance = new();

    /// <summary>Null when there is no such asset anywhere; the next call searches again.</summary>
    public static T? Instance => _instance.Value ??= Load(VersionConfigs.GetResourcePath(typeof(T)))
        ?? (VersionConfigs.GetResourceParentPath(typeof(T), out var parentPath) ? Load(parentPath!) : null)
        ?? Load(VersionConfigs.GetDefaultResourcePath(typeof(T))) ?? Load(typeof(T).Name);

    public static bool Active => _instance.Value is not null;

    /// <summary>Loads in the next frame; calls back once the search has ended, found or not.</summary>
    public static void Preload(Callback? callback)
    {
        if (Active)
        {
            callback?.Invoke();
            return;
        }
        Game.Current.Post(() =>
        {
            _ = Instance;
            callback?.Invoke();
        });
    }

    private static T? Load(string path)
    {
        var found = Resources.Find<T>(path);
        if (found is not null)
            ConfigFile.Fill(found);
        return found;
    }
}
