using Pellwright.Server;

namespace Nimbril;

public static partial class ExtensionMethods
{
    /// <summary>The game's language for a system language of two letters; English for all that it doesn't speak.</summary>
    public static LanguageType ToLanguageType(this string systemLanguage) => systemLanguage switch
    {
        "fr" => LanguageType.French,
        "de" => LanguageType.German,
        "ja" => LanguageType.Japanese,
        "ko" => LanguageType.Korean,
        "ru" => LanguageType.Russian,
        "es" => LanguageType.Spanish,
        "zh" or "zh-Hans" => LanguageType.ChineseSimplified,
        _ => LanguageType.English,
    };

    /// <summary>The name of a popup figure's motion for the mood; empty for none.</summary>
    public static string ToAnimationName(this CharacterAnimation mood) => mood switch
    {
        CharacterAnimation.Normal or CharacterAnimation.Happy or CharacterAnimation.Win => "YouMadeIt",
        CharacterAnimation.Sad => "LvFail",
        _ => "",
    };

    public static bool IsClosed(this InterstitialResult result) => result == InterstitialResult.Closed;

    public static bool IsRewarded(this RewardedAdResult result) => result == RewardedAdResult.Rewarded;

    public static LoadCloudResult ToLoadCloudResult(this ErrorCode code)
        => code == ErrorCode.None ? LoadCloudResult.Success : LoadCloudResult.Failed;

    public static SaveCloudResult ToSaveCloudResult(this ErrorCode code)
        => code == ErrorCode.None ? SaveCloudResult.Success : SaveCloudResult.Failed;

    public static bool IsSuccess(this LoadCloudResult result) => result == LoadCloudResult.Success;

    public static bool IsSuccess(this ReadCloudResult result) => result == ReadCloudResult.Success;

    public static ReadCloudResult ToReadCloudResult(this LoadCloudResult result) => (ReadCloudResult)result;

    public static SyncCloudResult ToSyncCloudResult(this LoadCloudResult result) => (SyncCloudResult)result;

    public static SyncCloudResult ToSyncCloudResult(this SaveCloudResult result) => (SyncCloudResult)result;

    public static SyncCloudResult ToSyncCloudResult(this ReadCloudResult result) => (SyncCloudResult)result;

    public static SyncResult ToSyncResult(this SyncCloudResult _) => SyncResult.None;

    public static bool Contains(this GroupFlags flags, GroupFlags flag) => (flags & flag) != 0;
}
