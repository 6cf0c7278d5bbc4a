using System;
using Engine;

namespace Nimbril;

/// <summary>Goes a part of the rest of the way each moment: fast first, then slower, until it is near enough.</summary>
public sealed class MathLerpFloatController : FloatController
{
    private readonly float _timeFactor;
    private readonly float _epsilon;

    private MathLerpFloatController(float start, float end, float timeFactor, float epsilon)
    {
        (End, _timeFactor, _epsilon) = (end, timeFactor, epsilon);
        Construct(start, isFinished: false);
    }

    public float End { get; set; }

    /// <summary>An estimate from here on; negative when it would never get there.</summary>
    public override float Duration
    {
        get
        {
            var rest = Math.Abs(End - _value);
            if (rest > _epsilon && !(_timeFactor > 0 && _epsilon > 0))
                return -1;
            if (rest <= _epsilon)
                return 0;
            // What is left shrinks by the same factor in every step.
            var steps = Math.Ceiling(Math.Log(_epsilon / rest) / Math.Log(1 - Part(Clock.FixedDeltaTime)));
            return (float)Math.Max(1, steps) * Clock.FixedDeltaTime;
        }
    }

    public static MathLerpFloatController Create(float start, float end, float timeFactor, float epsilon)
        => new(start, end, timeFactor, epsilon);

    public override bool GetEnd(out float end)
    {
        end = End;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _value += (End - _value) * Part(deltaTime);
        _isFinished = Math.Abs(End - _value) <= _epsilon;
        if (_isFinished)
            _value = End;
    }

    private float Part(float deltaTime) => Math.Clamp(_timeFactor * deltaTime, 0, 1);
}
