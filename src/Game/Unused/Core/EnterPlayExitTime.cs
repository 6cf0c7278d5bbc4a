/// <summary>
/// Holds three durations, for entering, playing and leaving, each 1 by default.
/// </summary>
public sealed record EnterPlayExitTime(float Enter = 1, float Play = 1, float Exit = 1);
