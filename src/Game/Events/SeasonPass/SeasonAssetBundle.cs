using Engine;

namespace Nimbril;

/// <summary>The art of the season.</summary>
[AssetBundleName(AssetBundleNames.Season)]
public sealed class SeasonAssetBundle : EventArtAssetBundle<SeasonAssetBundle>
{
    private readonly GameObject? _bottomPopupDeco = null;
    private readonly GameObject? _topPopupDeco = null;

    internal static bool HasBoth => Active && SeasonConfigsAssetBundle.Active;

    protected override BundleSource Source
        => new(RemoteConfig.SeasonAssetBundlePath, RemoteConfig.SeasonBundleVersion, GamePrefs.DuringSeason);

    /// <summary>Calls back with whether both the art and the tuning have come.</summary>
    public static void LoadWithConfigs(Callback<bool> callback) => EventBundles.Load<SeasonAssetBundle, SeasonConfigsAssetBundle>(callback);

    /// <summary>A copy that belongs to the caller; null when the season has no such decoration.</summary>
    public static GameObject? GetBottomPopupDeco(Transform parent) => Instance?._bottomPopupDeco?.Copy(parent);

    /// <inheritdoc cref="GetBottomPopupDeco"/>
    public static GameObject? GetTopPopupDeco(Transform parent) => Instance?._topPopupDeco?.Copy(parent);
}

public sealed class LoadTextureSeason : LoadTextureFromAssetBundle
{
    protected override Sprite? GetSpriteByName(string spriteName) => SeasonAssetBundle.GetSpriteByName(spriteName);
}
