using Engine;

namespace Nimbril;

/// <summary>The art of the rocket rise. Nothing loads it by itself; until then every getter gives null.</summary>
public sealed class RocketRiseAssetBundle : BaseAssetBundle<RocketRiseAssetBundle>
{
    private readonly GameObject? _saga = null;
    private readonly Sprite? _sagaIcon = null;
    private readonly GameObject? _popupIntroduce = null;
    private readonly GameObject? _popupHowToPlay = null;

    public static GameObject? Saga => Instance?._saga;
    public static Sprite? SagaIcon => Instance?._sagaIcon;
    public static GameObject? PopupIntroduce => Instance?._popupIntroduce;
    public static GameObject? PopupHowToPlay => Instance?._popupHowToPlay;

    /// <param name="timeout">In seconds; 0 for none, less for the usual one.</param>
    public static void Load(LoadAssetBundleCallback? callback, float timeout = -1)
        => LoadCoroutine(RemoteConfig.RocketRiseAssetPath, RemoteConfig.RocketRiseBundleVersion,
            timeout < 0 ? DefaultTimeout : timeout, callback);
}
