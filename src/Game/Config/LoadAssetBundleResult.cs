namespace Nimbril;

public enum LoadAssetBundleResult
{
    Loaded = 0,
    Success,
    Failed,
    Loading,
    NoInternetConnection,
    Timeout,
}
