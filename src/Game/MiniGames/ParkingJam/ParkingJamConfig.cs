using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The parking jam: what playing costs and earns, and its measures. Lengths and speeds hold for a board of scale 1.</summary>
public static class ParkingJamConfig
{
    /// <summary>The slots of a parking: this many cars clear together.</summary>
    public const int MatchCount = 3;

    public const int TotalLevel = LevelsPerStage * TotalZone;
    public const int TotalZone = 5;
    public const int LevelsPerStage = 3;
    public const int TicketPerPlay = 10;

    // For levels won outside of it.
    public const int TicketRewardPerLevel = 5;
    public const int TicketRewardPerLevelChallenge = 5;
    public const int TicketRewardPerLevelBrainOut = 5;

    public const float LaneWidth = 1.44f;
    public const float ParkingCarDistance = 1.1f;
    public const float CarVerticalDistance = 1.22f;
    public const float CarTouchWidth = 1.4f;
    public const float CarTouchHeight = 1.8f;
    public const float CarTopHeight = 0.5f;

    /// <summary>In degrees: a car that climbs less steeply is seen from the side.</summary>
    public const float CarChangeAngle = 30;

    public const float CarSpeed = 15;
    public const float MoveSpeed = 0.3f;
    public const float SlowdownSpeedFactor = 0.5f;
    public const float TutorialMoveSpeed = 0.27f;
    public const float TutorialHandSpeed = 10;
    public const float MatchingEffectDelayTime = 0.4f;

    /// <summary>How many seconds a parking stays closed after a match.</summary>
    public const float MatchingMinDuration = 0.3f;

    public static Vector2 BoardSize => new(7.7f, 13.7f);

    /// <summary>The gift at the start of the event. A player who knows it already gets only the first item.</summary>
    public static List<ItemData> StartRewards =>
    [
        new(ItemType.ParkingJamTicket, Configs.ParkingJamTicketUnlockAmount),
        new(ItemType.ParkingJamIceBooster, Configs.SlowdownUnlockAmount),
    ];

    public static AudioClip? BGM => SoundFactory.MainGameChallengeBGM;
    public static AudioClip? CarRun => SoundFactory.CarDeploy;
    public static AudioClip? CarStop => SoundFactory.CarStop;
}
