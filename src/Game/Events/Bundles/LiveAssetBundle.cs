using Engine;

namespace Nimbril;

/// <summary>Where a bundle comes from.</summary>
/// <param name="IsRunning">Its event is switched on and the player takes part, or soon may: it is loaded when the game starts.</param>
public readonly record struct BundleSource(string? Url, int Version, bool IsRunning);

/// <summary>Found by its type when the game starts. Nobody waits for what it loads.</summary>
public interface ILoadAtStart
{
    void LoadAtStart();
}

/// <summary>A bundle of a live event. Once loaded it stays; after a failure the next request tries again.</summary>
public abstract class LiveAssetBundle<T> : BaseAssetBundle<T>, ILoadAtStart where T : LiveAssetBundle<T>, new()
{
    protected abstract BundleSource Source { get; }

    void ILoadAtStart.LoadAtStart() => TryLoad();

    /// <param name="check">Only while its event runs.</param>
    public static void TryLoad(bool check = true)
    {
        if (Active || IsLoading == true)
            return;
        var source = new T().Source;
        if (check && !source.IsRunning)
            return;
        IsLoading = true;
        Load(source.Url, source.Version, static asset =>
        {
            (IsLoading, Instance) = (false, asset);
            if (asset is null)
                Log.Warning($"The bundle {AssetBundleHelper.GetAssetBundleName<T>()} is missing or broken; its event stays hidden.");
        });
    }

    /// <summary>
    /// Loads it if need be, and lets the player wait up to this many seconds. Calls back once, with null if it didn't come.
    /// </summary>
    public static void TryGet(Callback<T?> callback, float timeout)
    {
        TryLoad(check: false);
        TryGet(Instance, IsLoading, callback, timeout);
    }
}
