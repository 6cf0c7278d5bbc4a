/*
 * Drives the local scale of a transform from one float controller for x and y together or from one
 * for each. OnPlay shows the starts, OnUpdate steps the controllers, and both must finish before
 * the action is over. Writing is skipped once the transform is gone, but the controllers still
 * run, so a sequence around this isn't held up.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>Scales an object, evenly or each axis by itself. It goes on without effect when the object is gone.</summary>
public sealed class Scale : ActionX
{
    private readonly Transform _transform;
    private readonly FloatController _xController;
    private readonly FloatController _yController;

    private Scale(EngineObject thing, FloatController xController, FloatController yController)
        => (_transform, _xController, _yController) = (thing.GetObject().transform, xController, yController);

    /// <summary>
    /// With a single controller, updating and resetting touch it once; a second update in the same
    /// step would double its speed.
    /// </summary>
    private bool IsUniform => _xController == _yController;

    public override float Duration
    {
        get
        {
            // The longer axis counts: 2 and 3 give 3. A negative length has to be caught first,
            // since Max would turn 2 and -1 into 2.
            var (x, y) = (_xController.Duration, _yController.Duration);
            return x < 0 ? x : y < 0 ? y : Math.Max(x, y);
        }
    }

    public static Scale Create(EngineObject thing, FloatController controller) => new(thing, controller, controller);

    public static Scale Create(EngineObject thing, FloatController xController, FloatController yController)
        => new(thing, xController, yController);

    /// <summary>
    /// Three numbers are start, end and duration; with two, the start is left out, so 1 and 2 mean
    /// to scale 1 in a time of 2.
    /// </summary>
    public static Scale Create(EngineObject thing, float start, float end, float duration, Evaluator? easer = null)
        => Create(thing, FloatController.CreateLerp(start, end, duration, easer));

    /// <summary>From the mean scale that the object has when the action is made.</summary>
    public static Scale Create(EngineObject thing, float end, float duration, Evaluator? easer = null)
        => Create(thing, thing.GetObject().transform.GetScale(), end, duration, easer);

    /// <summary>Every value of the diagram is multiplied by the factor.</summary>
    public static Scale Create(EngineObject thing, FloatDiagram diagram, float duration, float factor = 1)
    {
        FloatController controller = DiagramFloatController.Create(diagram, duration);
        // A factor of about 1 needs no wrapper. With factor 3 a diagram value of 0.5 becomes a
        // scale of 1.5.
        return Create(thing, factor.IsAbout(1) ? controller : FloatControllerAdapter.Create(controller, value => value * factor));
    }

    /// <summary>To and fro for ever.</summary>
    public static Scale CreatePingPong(EngineObject thing, float start, float end, float speed)
        => Create(thing, PingPongFloatController.CreateLoop(start, end, speed));

    protected override bool OnPlay()
    {
        Apply(_xController.Start, _yController.Start);
        return IsOver();
    }

    protected override bool OnUpdate(float deltaTime)
    {
        var x = _xController.Update(deltaTime);
        Apply(x, IsUniform ? x : _yController.Update(deltaTime));
        return IsOver();
    }

    private bool IsOver() => _xController.Finished && _yController.Finished;

    private void Apply(float x, float y)
    {
        // Sets z to 1 whatever it was before.
        if (_transform.Exists())
            _transform.LocalScale = new Vector3(x, y, 1);
    }

    protected override void OnStop(bool forceEnd)
    {
        if (!forceEnd || !_transform.Exists())
            return;
        // Begins with the present scale, so an axis without an end, as well as z, stays as it is.
        var scale = _transform.LocalScale;
        if (_xController.GetEnd(out var x))
            scale.X = x;
        if (_yController.GetEnd(out var y))
            scale.Y = y;
        _transform.LocalScale = scale;
    }

    public override void Reset()
    {
        base.Reset();
        _xController.Reset();
        if (!IsUniform)
            _yController.Reset();
    }
}
