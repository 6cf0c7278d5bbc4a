using System;
using System.Reflection;
using Engine;

namespace Nimbril;

/// <summary>The names and versions of bundles, and the way from an address to what a bundle holds.</summary>
public static class AssetBundleHelper
{
    public static string GetAssetBundleName(Type type) => type.GetCustomAttribute<AssetBundleNameAttribute>()?.Name ?? type.Name;

    public static string GetAssetBundleName<T>() => GetAssetBundleName(typeof(T));

    public static void ClearAllCachedVersions<T>() => BundleCache.Clear(GetAssetBundleName<T>());

    /// <summary>That version is on the disk now. If it is the highest so far, it takes the place of all others.</summary>
    public static void SetVersion(string assetBundleName, int version)
    {
        var stored = GetVersion(assetBundleName);
        if (stored >= version)
            return;
        if (stored > 0)
            BundleCache.Clear(assetBundleName, keptVersion: version);
        LocalPrefs.SetInt(assetBundleName + "v", version);
    }

    private static int GetVersion(string assetBundleName) => LocalPrefs.GetInt(assetBundleName + "v");

    /// <summary>
    /// From the disk, else from the address. While a new version can't be had, the one before it goes on serving. Calls back once,
    /// in a later frame.
    /// </summary>
    /// <param name="read">Takes the asset out of a bundle; null when it is not there or broken.</param>
    internal static void Load<T>(string name, string? url, int version, Func<AssetBundle?, T?> read, Callback<T?> callback) where T : class
    {
        if (string.IsNullOrEmpty(url))
            Game.Current.Post(() => callback(null));
        else if (StandInWeb.IsStandIn(url))
            // These come with the game. A kept copy would hide what an update of the game has changed in them.
            BundleCache.Download(name, url, (bundle, _) =>
            {
                bundle?.IsFromOutside = false;
                callback(read(bundle));
            });
        else
            BundleCache.Read(name, version, OnKeptRead);

        void OnKeptRead(AssetBundle? bundle)
        {
            if (read(bundle) is { } asset)
                Finish(asset, isKept: true);
            else
                BundleCache.Download(name, url, OnDownloaded);
        }

        void OnDownloaded(AssetBundle? bundle, byte[] zip)
        {
            if (read(bundle) is { } asset)
                BundleCache.Keep(name, version, zip, isKept => Finish(asset, isKept));
            else if (GetVersion(name) < version)
                BundleCache.Read(name, GetVersion(name), older => callback(read(older)));
            else
                callback(null);
        }

        void Finish(T asset, bool isKept)
        {
            if (isKept)
                SetVersion(name, version);
            callback(asset);
        }
    }
}
