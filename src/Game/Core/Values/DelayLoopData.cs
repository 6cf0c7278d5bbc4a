/// <summary>Pauses between repeated steps: each is the one before times the factor, but never shorter than the least.</summary>
public sealed record DelayLoopData(float Delay, float Factor, float Min);
