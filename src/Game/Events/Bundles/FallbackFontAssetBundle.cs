using System.Collections.Generic;
using System.Text.Json;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The font for a language whose letters the game's own lacks. The bundle holds it, and names it in <c>{ "file": "….ttf" }</c>; or it
/// names a family of the system: <c>{ "family": "…" }</c>. Without either the system chooses. The file that says so is "Japanese.json",
/// "Korean.json", "Chinese.json" or, for Russian, "Greek.json".
/// </summary>
public sealed class FallbackFontAssetBundle : BaseAssetBundle<FallbackFontAssetBundle>
{
    private static readonly PerGame<Dictionary<LanguageType, FontAsset>> _fallbackDict = new(static () => []);

    private readonly string _family = "";
    private readonly string _file = "";

    private FontAsset? _font;

    /// <summary>That of the bundle that was loaded last.</summary>
    public static FontAsset? FontAsset => Instance?._font;

    protected override void OnLoaded()
    {
        var file = _file.Length > 0 ? Bundle!.ReadBytes(_file) ?? throw new JsonException($"There is no \"{_file}\".") : null;
        if (file is not null || _family.Length > 0)
            _font = new FontAsset(Family: _family, File: file);
    }

    /// <summary>A language whose letters are missing may still get them.</summary>
    public static bool IsOnOffer(LanguageType language) => GetSource(language).Url is { Length: > 0 };

    /// <summary>Lets the texts use the language's font as soon as that is known.</summary>
    /// <param name="done">Is called once, also when there is no such font.</param>
    public static void UseFor(LanguageType language, bool showWaiting, Callback? done = null)
    {
        Game.Current.Host.Text.UseLanguage(language switch
        {
            LanguageType.Japanese => "ja",
            LanguageType.Korean => "ko",
            LanguageType.ChineseSimplified => "zh-CN",
            _ => "en",
        });
        var isNothingToLoad = LoadFontFontAsset(language, font =>
        {
            font?.AddAsFallback();
            TextManager.ForgetFonts();
            done?.Invoke();
        }, showWaiting);
        if (isNothingToLoad)
            done?.Invoke();
    }

    private static (string FileName, string BundleName, string? Url, int Version) GetSource(LanguageType language) => language switch
    {
        LanguageType.Japanese => ("Japanese", "font_japanese", RemoteConfig.JapanesePath, RemoteConfig.JapaneseBundleVersion),
        LanguageType.Russian => ("Greek", "font_greek", RemoteConfig.GreekPath, RemoteConfig.GreekBundleVersion),
        LanguageType.Korean => ("Korean", "font_korean", RemoteConfig.KoreanPath, RemoteConfig.KoreanBundleVersion),
        LanguageType.ChineseSimplified => ("Chinese", "font_chinese", RemoteConfig.ChinesePath, RemoteConfig.ChineseBundleVersion),
        _ => ("", "", null, 0),
    };

    /// <summary>True when there is nothing to load, and then no callback comes; else it comes once, with null for a failure.</summary>
    public static bool LoadFontFontAsset(LanguageType language, Callback<FontAsset?> callback, bool showWaiting)
    {
        if (_fallbackDict.Value.TryGetValue(language, out var known))
        {
            callback(known);
            return false;
        }
        var (fileName, bundleName, url, version) = GetSource(language);
        if (string.IsNullOrEmpty(url))
            return true;
        if (showWaiting)
            PanelHelper.StartWaiting();
        Load(fileName, bundleName, url, version, result =>
        {
            if (showWaiting)
                PanelHelper.StopWaiting();
            var font = result == LoadAssetBundleResult.Success ? FontAsset : null;
            if (font is not null)
                _fallbackDict.Value.TryAdd(language, font);
            callback(font);
        }, timeout: -1);
        return false;
    }

    /// <summary>Calls back once: a bundle that comes after the time-out only lands in the cache.</summary>
    /// <param name="timeout">Below 0 for the usual one.</param>
    public static void Load(string fileName, string assetBundleName, string url, int version,
        LoadAssetBundleCallback callback, float timeout)
    {
        var isAnswered = false;
        var timer = Manager.Instance.DelayCallReturn(timeout < 0 ? DefaultTimeout : timeout, () => Answer(LoadAssetBundleResult.Timeout));
        Load(fileName, assetBundleName, url, version, holder =>
        {
            Manager.StopDelayCall(ref timer);
            Instance = holder ?? Instance;
            Answer(holder is null ? LoadAssetBundleResult.Failed : LoadAssetBundleResult.Success);
        });

        void Answer(LoadAssetBundleResult result)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            callback(result);
        }
    }
}
