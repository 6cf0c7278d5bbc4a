/*
 * Holds the easing functions and finds them by EaseType. Most shapes are written once, and their
 * counterparts are derived by Reversed and Joined. Static fields are initialised in the order they
 * are written, so a shape must stand above those derived from it; otherwise they would capture
 * null and fail when called.
 */
using System;

namespace Nimbril;

/// <summary>Shapes a progress from 0 to 1. Nothing is limited: some swing beyond both ends.</summary>
public delegate float Easer(float t);

public static class Easers
{
    public static readonly Easer Linear = static t => t;

    public static readonly Easer QuadIn = static t => t * t;
    public static readonly Easer QuadOut = Reversed(QuadIn);
    public static readonly Easer QuadInOut = Joined(QuadIn, QuadOut);

    public static readonly Easer CubeIn = static t => t * t * t;
    public static readonly Easer CubeOut = Reversed(CubeIn);
    public static readonly Easer CubeInOut = Joined(CubeIn, CubeOut);

    /// <summary>Draws back by a tenth before it goes.</summary>
    public static readonly Easer BackIn = static t => t * t * (2.70158f * t - 1.70158f);
    /// <summary>
    /// Runs past 1 by a tenth and then settles back.
    /// </summary>
    public static readonly Easer BackOut = Reversed(BackIn);
    public static readonly Easer BackInOut = Joined(BackIn, BackOut);

    // These two never quite reach the end they approach: 1/1024 is missing.
    public static readonly Easer ExpoIn = static t => Exp2(10 * (t - 1));
    public static readonly Easer ExpoOut = static t => 1 - Exp2(-10 * t);
    public static readonly Easer ExpoInOut = static t =>
    {
        // The ends, and anything beyond them, come back as they are, so 0 and 1 are exact. The
        // formula alone would give 1/2048 at 0.
        if (!(t > 0 && t < 1))
            return t;
        // The halves meet at 0.5; at t = 0.25 the first gives 0.5 * 2^-5 = 1/64.
        return t < 0.5f ? 0.5f * Exp2(10 * (2 * t - 1)) : 1 - 0.5f * Exp2(10 * (1 - 2 * t));
    };

    public static readonly Easer SineIn = static t => 1 - MathF.Cos(t * (MathF.PI / 2));
    public static readonly Easer SineOut = static t => MathF.Sin(t * (MathF.PI / 2));
    public static readonly Easer SineInOut = static t => 0.5f - 0.5f * MathF.Cos(t * MathF.PI);

    /// <summary>
    /// The shift of 0.075 is a quarter of the period 0.3, so the sine is -1 at t = 0 and the result
    /// begins at 0. At t = 1 it is still about 1/2048 above 1.
    /// </summary>
    public static readonly Easer ElasticOut = static t => 1 + Exp2(-10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f);
    public static readonly Easer ElasticIn = Reversed(ElasticOut);
    public static readonly Easer ElasticInOut = Joined(ElasticIn, ElasticOut);

    public static readonly Easer BounceOut = BounceTime;
    public static readonly Easer BounceIn = Reversed(BounceOut);
    public static readonly Easer BounceInOut = static t
        => t < 0.5f ? 0.5f * (1 - BounceTime(1 - 2 * t)) : 0.5f + 0.5f * BounceTime(2 * t - 1);

    /// <summary>Linear for everything unknown.</summary>
    public static Easer GetEaser(EaseType type) => type switch
    {
        EaseType.QuadIn => QuadIn,
        EaseType.QuadOut => QuadOut,
        EaseType.QuadInOut => QuadInOut,
        EaseType.CubeIn => CubeIn,
        EaseType.CubeOut => CubeOut,
        EaseType.CubeInOut => CubeInOut,
        EaseType.BackIn => BackIn,
        EaseType.BackOut => BackOut,
        EaseType.BackInOut => BackInOut,
        EaseType.ExpoIn => ExpoIn,
        EaseType.ExpoOut => ExpoOut,
        EaseType.ExpoInOut => ExpoInOut,
        EaseType.SineIn => SineIn,
        EaseType.SineOut => SineOut,
        EaseType.SineInOut => SineInOut,
        EaseType.ElasticIn => ElasticIn,
        EaseType.ElasticOut => ElasticOut,
        EaseType.ElasticInOut => ElasticInOut,
        EaseType.BounceIn => BounceIn,
        EaseType.BounceOut => BounceOut,
        EaseType.BounceInOut => BounceInOut,
        _ => Linear,
    };

    /// <summary>A ball that falls to 1 and bounces three times.</summary>
    public static float BounceTime(float t)
    {
        // This is (11/4) squared, so the first fall reaches 1 exactly at t = 4/11.
        const float Fall = 7.5625f;
        if (t < 4 / 11f)
            return Fall * t * t;
        // Each bounce is a parabola around its middle, with height as its lowest value. It is back
        // at 1 on both edges: the first spans 2/11 to each side, and 7.5625 * 4/121 = 0.25 is what
        // 0.75 lacks.
        var (middle, height) = t < 8 / 11f ? (6 / 11f, 0.75f) : t < 10 / 11f ? (9 / 11f, 0.9375f) : (21 / 22f, 0.984375f);
        t -= middle;
        return height + t * (t * Fall);
    }

    private static float Exp2(float x) => MathF.Pow(2, x);

    /// <summary>
    /// Plays a shape backwards and upside down: QuadOut at 0.25 is 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    private static Easer Reversed(Easer easer) => t => 1 - easer(1 - t);

    /// <summary>
    /// Each shape gets half the time and half the height: QuadInOut at 0.25 is 0.5 * 0.5 * 0.5 =
    /// 0.125, and at 0.75 it is 0.5 + 0.5 * 0.75 = 0.875.
    /// </summary>
    private static Easer Joined(Easer first, Easer second)
        => t => t <= 0.5f ? 0.5f * first(2 * t) : 0.5f + 0.5f * second(2 * t - 1);
}
