/*
 * Drives the X and Y scale of a transform with one controller for each axis, and keeps Z at 1.
 * OnStarted builds both controllers through Replay and OnFrame advances them; as they do not loop,
 * Swing turns each one round when it finishes. Construct only stores numbers, so a swing under way
 * keeps the old ones until Replay is called.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Swings its object between two scales while it is enabled, also when the game's time stands still.</summary>
public class PingPongZoom : Component
{
    private float _startScaleX = 1;
    private float _endScaleX = 1.1f;
    private float _startScaleY = 1;
    private float _endScaleY = 1.1f;
    private float _duration = 0.5f;
    private PingPongFloatController? _scaleXController;
    private PingPongFloatController? _scaleYController;

    protected virtual Transform Target => transform;

    /// <param name="duration">Of one way.</param>
    public void Construct(float startScaleX, float endScaleX, float startScaleY, float endScaleY, float duration)
    {
        (_startScaleX, _endScaleX) = (startScaleX, endScaleX);
        (_startScaleY, _endScaleY) = (startScaleY, endScaleY);
        _duration = duration;
    }

    /// <summary>Starts again; the scale follows with the next frame.</summary>
    public void Replay()
    {
        _scaleXController = CreateController(_startScaleX, _endScaleX);
        _scaleYController = CreateController(_startScaleY, _endScaleY);
    }

    protected override void OnStarted()
    {
        Replay();
        // Written here too, so that the start scale is set without waiting for OnFrame.
        Target.LocalScale = new Vector3(_startScaleX, _startScaleY, 1);
    }

    protected override void OnFrame()
    {
        if (_scaleXController is null || _scaleYController is null)
            return;
        Target.LocalScale = new Vector3(Swing(_scaleXController), Swing(_scaleYController), 1);
    }

    /// <summary>
    /// Speed is distance over time, so both axes take equally long however far they go: 1 to 1.1 in
    /// 0.5 seconds gives 0.2 a second.
    /// </summary>
    private PingPongFloatController CreateController(float start, float end)
        => PingPongFloatController.Create(start, end, Math.Abs(end - start) / _duration, isToEnd: true, isLoop: false);

    private static float Swing(PingPongFloatController controller)
    {
        var scale = controller.Update(Clock.UnscaledDeltaTime);
        if (controller.Finished)
            controller.ToEnd = !controller.ToEnd;
        return scale;
    }
}
