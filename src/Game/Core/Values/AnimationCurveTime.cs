using Engine;

/// <summary>A curve over 0 to 1 and the seconds that it takes.</summary>
public sealed record AnimationCurveTime(Curve Curve, float Time = 1);
