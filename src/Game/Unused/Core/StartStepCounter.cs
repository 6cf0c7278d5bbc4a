/// <summary>Counts up to a threshold that grows by a step each time it has been passed.</summary>
public sealed class StartStepCounter(StartStep startStep)
{
    private int _next = startStep.Start;
    private int _count;

    public bool Over => _count >= _next;

    public void Increase() => _count++;

    public void NextStep()
    {
        _count = 0;
        _next += startStep.Step;
    }

    /// <summary>The threshold stays.</summary>
    public void Reset() => _count = 0;

    public override string ToString() => $"{_count}/{_next}";
}
