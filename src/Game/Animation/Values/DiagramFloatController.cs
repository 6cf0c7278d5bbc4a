/*
 * Plays a diagram as a float. The inherited Update adds to _time, and OnUpdate reads the diagram
 * from the segment reached so far, which _currentSegmentIndex remembers between updates.
 */
namespace Nimbril;

/// <summary>The value of a diagram, drawn over a duration, or in the diagram's own seconds when that is negative.</summary>
public sealed class DiagramFloatController : FloatController
{
    private readonly FloatDiagram _diagram;
    private readonly float _duration;
    private int _currentSegmentIndex;

    private DiagramFloatController(FloatDiagram diagram, float duration)
    {
        _diagram = diagram;
        _duration = duration;
        Construct(diagram.GetValue(0), isFinished: false);
    }

    public static DiagramFloatController Create(FloatDiagram diagram, float duration) => new(diagram, duration);

    public override bool GetEnd(out float end)
    {
        end = _diagram.EndValue;
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        // The index only moves forward during play, so a replay has to begin at the first segment
        // again.
        _currentSegmentIndex = 0;
    }

    protected override void OnUpdate(float deltaTime)
    {
        var hasOwnTime = _duration < 0;
        _isFinished = _time >= (hasOwnTime ? _diagram.EndTime : _duration);
        // The end value is taken directly, because the lookup leaves at most one segment a call
        // and may still lag behind.
        _value = _isFinished
            ? _diagram.EndValue
            : _diagram.GetValue(ref _currentSegmentIndex, hasOwnTime ? _time : _time / _duration);
    }
}
