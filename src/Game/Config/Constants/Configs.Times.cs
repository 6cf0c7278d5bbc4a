using System.Collections.Immutable;

namespace Nimbril;

/// <content>Waits and lengths, in seconds unless the name says otherwise.</content>
public static partial class Configs
{
    public const int FreeLuckyWheel = 43200;
    public const int NextStarChestSeconds = 86400;
    public const int MaxActiveStarChest = 2;
    public const int NextOpenPiggySeconds = 518400;
    public const int TimeRefreshVideo = 10800;
    public const int LimitedTimeLive = 28800;
    public const int TimeReset2Pack = 172800;
    public const int TimeNextOneTimeOffer = 86400;

    private const int _timePlayMiniGame = 21600;
    private const int _timeRestPlayMiniGame = 1;

    // The super offer and the pause after it; the first values while it shows during play.
    private const int _specialBundleSecondsSession = 21600;
    private const int _specialBundleSeconds = 86400;
    private const int _timeRestSpecialBundleSession = 21600;
    private const int _timeRestSpecialBundleSeconds = 86400;

    /// <summary>Days away after which a player is welcomed back.</summary>
    public static ImmutableArray<int> dayComeback { get; } = [5, 10, 15, 20];

    public static int SpecialBundleSeconds => SuperOfferInSession ? _specialBundleSecondsSession : _specialBundleSeconds;

    public static int TimeRestSpecialBundleSeconds
        => SuperOfferInSession ? _timeRestSpecialBundleSession : _timeRestSpecialBundleSeconds;

    public static int TimePlayMiniGame => RemoteConfig.MiniGamePlayTime >= 1 ? RemoteConfig.MiniGamePlayTime : _timePlayMiniGame;

    public static int TimeRestPlayMiniGame
        => RemoteConfig.MiniGameRestTime >= 1 ? RemoteConfig.MiniGameRestTime : _timeRestPlayMiniGame;
}
