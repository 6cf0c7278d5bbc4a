/*
 * Defines motions as tracks of keys, each a time in seconds and a value, for a named part of the
 * object. A clip is asked for by the name that it is built with. Those with "then" go on to Idle,
 * and those with "loops" start over.
 */
using Engine;

namespace MatchThree;

/// <summary>The motions of the board and its items. They move the part "body", as the object itself falls and flies.</summary>
internal static class Clips
{
    /// <summary>The event at which something that breaks bursts.</summary>
    public const string SpawnEffect = "SpawnEffect";

    private const string Body = "body";

    public static readonly Clip[] Board =
    [
        new(AnimationName.BoardIdle),
        new(AnimationName.BoardEntry) { { Body, ClipProperty.Scale, "0:0 0.3:1.05 0.45:1" }, { Body, ClipProperty.Y, "0:-3 0.3:0" } },
        // Only a turn: pieces that are placed meanwhile must not end up beside their cells.
        new(AnimationName.VibrateBoard) { { "Floor", ClipProperty.Angle, "0:0 0.04:0.6 0.1:-0.5 0.16:0.3 0.24:0" } },
    ];

    public static readonly Clip[] Still = [new(AnimationName.Idle)];

    /// <summary>
    /// Swells and is back at 1 after a second; the equal key at 1.6 adds a rest of 0.6 seconds
    /// before the next beat.
    /// </summary>
    public static readonly Clip[] Pulsing =
        [new(AnimationName.Idle, loops: true) { { Body, ClipProperty.Scale, "0:1 0.5:1.06 1:1 1.6:1" } }];

    /// <summary>
    /// One turn in 5 seconds. The end at -360 looks like the start at 0, so the loop shows no jump,
    /// and "linear" keeps the speed even across it.
    /// </summary>
    public static readonly Clip[] Turning = [new(AnimationName.Idle, loops: true) { { Body, ClipProperty.Angle, "linear 0:0 5:-360" } }];

    /// <summary>
    /// Break ends at scale 0 and so names no clip to follow; its event comes at 0.07, when the
    /// piece is largest. The others end at scale 1 or at an angle or height of 0, so that Idle
    /// follows without a jump.
    /// </summary>
    public static readonly Clip[] Common =
    [
        new(AnimationName.Break) { { Body, ClipProperty.Scale, "0:1 0.07:1.2 0.17:0" }, { 0.07f, SpawnEffect } },
        new(AnimationName.Drop, then: AnimationName.Idle)
        {
            { Body, ClipProperty.ScaleY, "0:1 0.05:0.86 0.14:1.05 0.22:1" },
            { Body, ClipProperty.ScaleX, "0:1 0.05:1.08 0.14:0.97 0.22:1" },
            { Body, ClipProperty.Y, "0:0 0.05:-0.08 0.14:0.04 0.22:0" },
        },
        new(AnimationName.Create, then: AnimationName.Idle) { { Body, ClipProperty.Scale, "0:0.2 0.16:1.35 0.32:1" } },
        new(AnimationName.Vibrate, then: AnimationName.Idle)
        {
            { Body, ClipProperty.Angle, "0:0 0.05:9 0.15:-9 0.25:9 0.35:-9 0.45:9 0.55:-9 0.6:0" },
            { Body, ClipProperty.Scale, "0:1 0.1:1.15 0.5:1.15 0.6:1" },
        },
        new(AnimationName.SlidingHor, then: AnimationName.Idle)
        {
            { Body, ClipProperty.ScaleX, "0:1 0.07:1.15 0.18:1" }, { Body, ClipProperty.ScaleY, "0:1 0.07:0.92 0.18:1" },
        },
        new(AnimationName.SlidingVer, then: AnimationName.Idle)
        {
            { Body, ClipProperty.ScaleY, "0:1 0.07:1.15 0.18:1" }, { Body, ClipProperty.ScaleX, "0:1 0.07:0.92 0.18:1" },
        },
        new(AnimationName.ObstacleDamage, then: AnimationName.Idle)
        {
            { Body, ClipProperty.Angle, "0:0 0.05:8 0.12:-6 0.2:0" }, { Body, ClipProperty.Scale, "0:1 0.05:1.12 0.2:1" },
        },
    ];

    /// <summary>A piece pales a little as it passes the one that it is swapped with.</summary>
    public static Clip Fading(string name) => new(name, then: AnimationName.Idle)
    {
        { "picture", ClipProperty.Alpha, "0:1 0.07:0.8 0.18:1" }, { Body, ClipProperty.Scale, "0:1 0.07:1.12 0.18:1" },
    };

    public static readonly Clip Bursting = new(AnimationName.Active) { { Body, ClipProperty.Scale, "0:1.2 0.06:1.8 0.14:0" } };

    /// <summary>
    /// Both tracks last 0.6 seconds, so that the turn and the pulse start over together.
    /// </summary>
    public static readonly Clip Shining = new(AnimationName.Active, loops: true)
    {
        { Body, ClipProperty.Angle, "linear 0:0 0.6:-360" }, { Body, ClipProperty.Scale, "0:1.25 0.3:1.45 0.6:1.25" },
    };

    /// <summary>
    /// Turns twice as fast as Shining, in 0.3 seconds against 0.6. The two equal keys hold the size
    /// at 1.25, where Shining swells to 1.45.
    /// </summary>
    public static readonly Clip Whirling = new(AnimationName.Active, loops: true)
    {
        { Body, ClipProperty.Angle, "linear 0:0 0.3:-360" }, { Body, ClipProperty.Scale, "0:1.25 0.3:1.25" },
    };
}
