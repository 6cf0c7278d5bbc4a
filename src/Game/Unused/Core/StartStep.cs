/// <summary>
/// Settings for StartStepCounter: Start 3 and Step 2 give the thresholds 3, 5, 7.
/// </summary>
public sealed record StartStep(int Start = 1, int Step = 1);
