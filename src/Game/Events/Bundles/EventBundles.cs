namespace Nimbril;

/// <summary>The gate of a live event: nothing of it is shown unless both its art and its tuning are there.</summary>
public static class EventBundles
{
    /// <summary>In seconds, for each bundle.</summary>
    public const float Timeout = 3;

    /// <summary>Calls back once: at once when both are loaded already, else after a wait under the overlay.</summary>
    public static void Load<TArt, TConfigs>(Callback<bool> callback)
        where TArt : LiveAssetBundle<TArt>, new()
        where TConfigs : LiveAssetBundle<TConfigs>, new()
    {
        LiveAssetBundle<TConfigs>.TryLoad(check: false);
        LiveAssetBundle<TArt>.TryGet(art =>
        {
            if (art is null)
                callback(false);
            else
                LiveAssetBundle<TConfigs>.TryGet(configs => callback(configs is not null), Timeout);
        }, Timeout);
    }
}
