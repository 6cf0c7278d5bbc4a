namespace Nimbril;

/// <summary>The skin of a seasonal event. It is found by its type.</summary>
public partial interface IEventAssetBundle
{
    SpecialEventType EventType { get; }

    /// <summary>Asked of an empty holder; calls back with the loaded one, or with null.</summary>
    void LoadSkin(Callback<IEventAssetBundle?> callback);

    void ClearAllCachedVersions();
}

public abstract partial class BaseEventAssetBundle<T> : BaseAssetBundle<T>, IEventAssetBundle where T : BaseEventAssetBundle<T>
{
    public abstract SpecialEventType EventType { get; }

    protected abstract (string? Url, int Version) Source { get; }

    public void LoadSkin(Callback<IEventAssetBundle?> callback) => Load(Source.Url, Source.Version, skin =>
    {
        Instance = skin ?? Instance;
        callback(skin);
    });

    public void ClearAllCachedVersions() => AssetBundleHelper.ClearAllCachedVersions<T>();
}
