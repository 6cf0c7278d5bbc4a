/*
 * Exposes settings of the remote configuration as read-only properties. Most hand on the current
 * value of a backing field held elsewhere in this partial class, so each read asks the field again
 * and nothing is cached here. A few are constants that no setting can change, and two switches are
 * worked out from other values: one from an unlock level, the other from a count and the player's
 * progress.
 */
using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>Nothing in the game reads these: setting them changes nothing.</content>
public static partial class RemoteConfig
{
    public static int AdsRushCount => _adsRushCount.Value;
    public static int EventId => _eventConfig.Value.Id;
    public static bool SeasonPassEnabled => _seasonPassEnabled.Value;
    public static int RollAndWinGetRewardDay => _rollAndWinGetRewardDay.Value;
    public static int DecoSimulationGetRewardDay => _decoSimulationGetRewardDay.Value;
    public static int RocketRiseId => _rocketRiseId.Value;

    /// <summary>Whatever the service says: the event is not ready.</summary>
    public static bool RocketRiseEnabled => false;

    public static int RocketRiseUnlockLevel => _rocketRiseUnlockLevel.Value;
    public static DateTime? RocketRiseEndTime => _rocketRiseEndTime.DateTime;
    public static int RocketRiseJoinDay => _rocketRiseJoinDay.Value;
    public static int RocketRiseRewardDay => _rocketRiseRewardDay.Value;
    public static string ParkingJamAssetPath => _parkingJamAssetPath.Value;
    public static int ParkingJamBundleVersion => _parkingJamBundleVersion.Value;
    public static bool LuckyRatioIAPEnabled => _luckyRatioIAPEnabled.Value;
    public static bool LuckyRatioLoseEnabled => _luckyRatioLoseEnabled.Value;
    public static int Test1449FromLevel => _test1449FromLevel.Value;
    public static bool NewRanking => true;
    public static bool DoubleRaceLevelRewardVideo => _doubleRaceLevelRewardVideo.Value;
    public static int ValueULiveLuckyCard => _valueULiveLuckyCard.Value;
    /// <summary>
    /// There is no switch of its own: an unlock level of 0 or below turns the gift off, and 1 or
    /// more turns it on.
    /// </summary>
    public static bool OnlineGiftEnabled => OnlineGiftUnlockLevel > 0;
    public static bool PellwrightCloudEnabled => true;
    public static bool FirebaseLogEventEnabled => true;
    public static bool AppsFlyerLogEventEnabled => false;
    public static int ValueSuperOffer1 => _iapRequiredShowSuperoffer.ForceGet(0);
    public static IReadOnlyList<int> AndroidShowSubscriptionDays => _androidShowSubscriptionDays.Values;
    public static int AndroidSubUnlockLevel => _androidSubUnlockLevel.Value;
    public static int AndroidSubIAPRequire => _androidSubIAPRequire.Value;
    public static int AndroidSubDuration => _androidSubDuration.Value;
    public static int UliveInSuperOffer => _uliveInSuperOffer.Value;
    public static int VideoLuckyCardLevel => _videoLuckyCardLevel.Value;
    /// <summary>
    /// Needs both a count of at least 1 and a player who has reached the level, the level itself
    /// included. With a count of 2 and a level of 20, a MaxLevel of 19 gives false and 20 gives
    /// true.
    /// </summary>
    public static bool VideoLuckyCardCountEnabled => VideoLuckyCardCount >= 1 && GamePrefs.MaxLevel >= VideoLuckyCardLevel;
}
