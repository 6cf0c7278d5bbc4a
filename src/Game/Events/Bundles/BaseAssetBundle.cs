using System;
using System.Linq;
using System.Text.Json;
using Engine;

namespace Nimbril;

public delegate void LoadAssetBundleCallback(LoadAssetBundleResult result);

/// <summary>
/// The typed face of a bundle. The file of the bundle that is named as the class, such as "SeasonAssetBundle.json", sets its fields
/// by their names without the underscore. A sprite is given by the name of a drawing of the bundle; a sound or a template by the
/// path of one that comes with the game; a reward as "Coin|50"; a title as "English|Spring Fair"; a curve as "0:0 1:1";
/// an easer as "SineOut" or as a curve; a material as its shader and, if it tints, a colour: "Sprites/Default|#ffd9b0".
/// </summary>
public abstract class BaseAssetBundle
{
    public AssetBundle? Bundle { get; private set; }

    /// <summary>Null, with a log line, when the bundle has no such asset or that is broken.</summary>
    internal static BaseAssetBundle? Read(Type type, string fileName, AssetBundle? bundle)
    {
        if (bundle is null)
            return null;
        try
        {
            var holder = (BaseAssetBundle)Activator.CreateInstance(type)!;
            holder.Bundle = bundle;
            var text = bundle.ReadText(fileName + ".json") ?? throw new JsonException("It is not in its bundle.");
            ConfigFile.Fill(holder, text, CreateReader(bundle));
            holder.OnLoaded();
            return holder;
        }
        catch (Exception fault)
        {
            Log.Warning($"{fileName} can't be loaded: {fault.Message}");
            return null;
        }
    }

    /// <summary>The fields are set. Throw to refuse the bundle.</summary>
    protected virtual void OnLoaded() { }

    // Half a set of drawings would mix with the built-in ones, so it is dropped whole.

    protected static void CheckSprites(ref DoubleSprite? sprites) => sprites = sprites?.HasSprites() == true ? sprites : null;

    protected static void CheckSprites(ref TripleSprite? sprites) => sprites = sprites?.HasSprites() == true ? sprites : null;

    protected static void CheckSprites(ref Sprite?[]? sprites) => sprites = sprites?.Contains(null) == true ? null : sprites;

    private static ConfigReader CreateReader(AssetBundle bundle) => new(new()
    {
        [typeof(Sprite)] = ByName(bundle.GetSprite),
        [typeof(AudioClip)] = ByName(FindBuiltIn<AudioClip>),
        [typeof(GameObject)] = ByName(FindBuiltIn<GameObject>),
        [typeof(ItemData)] = static text => BaseRewardData.ReadItem(text),
        [typeof(EventLanguageData)] = static text => new EventLanguageData(text),
        [typeof(Material)] = ReadMaterial,
    });

    private static Material ReadMaterial(string text) => text.Split('|') switch
    {
        [var shader] => new Material(shader),
        [var shader, var color] => new Material(shader) { Color = Color.Parse(color) },
        _ => throw new JsonException($"\"{text}\" is no material."),
    };

    private static T? FindBuiltIn<T>(string path) where T : class
        => path.Split('/').All(FileHelper.IsPlainName) ? Resources.Find<T>(path) : null;

    private static Func<string, T?> ByName<T>(Func<string, T?> find) where T : class => name =>
    {
        var found = find(name);
        if (found is null)
            Log.Warning($"A bundle names the {typeof(T).Name} \"{name}\", which is not there.");
        return found;
    };
}

/// <inheritdoc/>
public abstract class BaseAssetBundle<T> : BaseAssetBundle where T : BaseAssetBundle<T>
{
    /// <summary>In seconds.</summary>
    public const float DefaultTimeout = 10;

    private const float PollInterval = 0.1f;

    private static readonly PerGame<T?> _instance = new();
    private static readonly PerGame<bool?> _isLoading = new();

    /// <summary>Null until it is loaded.</summary>
    public static T? Instance { get => _instance.Value; set => _instance.Value = value; }

    public static bool Active => Instance is not null;

    /// <summary>For holders that keep track: null before the first load, false once the last one has ended.</summary>
    protected static bool? IsLoading { get => _isLoading.Value; set => _isLoading.Value = value; }

    /// <summary>Calls back once, with null for any failure. It is for the caller to set <see cref="Instance"/>.</summary>
    public static void Load(string? url, int version, Callback<T?> callback)
        => Load(typeof(T).Name, AssetBundleHelper.GetAssetBundleName<T>(), url, version, callback);

    /// <inheritdoc cref="Load(string, int, Callback{T})"/>
    public static void Load(string fileName, string assetBundleName, string? url, int version, Callback<T?> callback)
        => AssetBundleHelper.Load(assetBundleName, url, version, bundle => (T?)Read(typeof(T), fileName, bundle), callback);

    /// <summary>
    /// Sets <see cref="Instance"/>. A time-out doesn't end the load: the callback then comes a second time, with the result.
    /// </summary>
    /// <param name="timeout">0 or less for none.</param>
    public static void LoadCoroutine(string? url, int version, float timeout, LoadAssetBundleCallback? callback)
    {
        var timer = timeout > 0 ? Manager.Instance.DelayCallReturn(timeout, () => callback?.Invoke(LoadAssetBundleResult.Timeout)) : null;
        Load(url, version, asset =>
        {
            Manager.StopDelayCall(ref timer);
            Instance = asset ?? Instance;
            callback?.Invoke(asset is null ? LoadAssetBundleResult.Failed : LoadAssetBundleResult.Success);
        });
    }

    /// <summary>Hands out the holder, or null. While it is being loaded, the player waits up to this many seconds for it.</summary>
    public static void TryGet(T? instance, bool? isLoading, Callback<T?> callback, float timeout)
    {
        if (instance is not null || isLoading != true || timeout <= 0)
        {
            callback(instance);
            return;
        }
        PanelHelper.StartWaiting();
        var deadline = Clock.Time + timeout;
        DelayCallHandle? poll = null;
        poll = Manager.Instance.DelayCallReturn(PollInterval, () =>
        {
            if (Clock.Time < deadline && !Active && IsLoading != false)
                return;
            Manager.StopDelayCall(ref poll);
            PanelHelper.StopWaiting();
            callback(Instance);
        }, repeat: -1);
    }
}
