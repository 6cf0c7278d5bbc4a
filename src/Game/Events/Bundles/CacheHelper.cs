using Engine;

namespace Nimbril;

/// <summary>Empties the cache of bundles once after the game was installed.</summary>
[LoadingStep(100)]
public sealed class CacheHelper : LoadingStep
{
    private const string ClearedKey = "cc4";

    public static void CheckClear()
    {
        if (LocalPrefs.GetBool(ClearedKey))
            return;
        BundleCache.ClearAll();
        LocalPrefs.SetBool(ClearedKey, true);
    }

    public override void Run(Callback done)
    {
        CheckClear();
        done();
    }
}
