/*
 * Alternates two motions of an icon: endless bobbing about its start height, and a burst of jumps
 * set off by a repeating timer. Enabling records the start height and starts both the bobbing and
 * the timer; disabling stops them and puts the icon back. Motions start through Play, which first
 * stops the one before, so that two never pull at the same icon. The jumps end by calling
 * PlayIdleAnimation, which takes up the bobbing again.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>An icon that bobs and jumps a few times now and then.</summary>
public class IconPackAnimation : Component
{
    /// <summary>
    /// Narrow and tall at the top of a jump, wide and flat at the bottom.
    /// </summary>
    private static readonly Vector2 _scaleUp = new(0.96f, 1.05f);
    private static readonly Vector2 _scaleDown = new(1.03f, 0.96f);

    private ActionBehaviour? _motion;
    private float _startY;
    private int _delayTimeID;

    public Transform? Target { get; set; }

    /// <summary>Seconds from one jump to the next.</summary>
    public float DelayJumpTime { get; set; } = 5;

    public float JumpDeltaY { get; set; } = 15;

    /// <summary>How far it bobs.</summary>
    public float DeltaY { get; set; } = 4;

    /// <summary>Of the bobbing, one way.</summary>
    public float DurationMoveY { get; set; } = 0.5f;

    /// <summary>Of a jump, one way.</summary>
    public float DurationJump { get; set; } = 0.2f;

    public int NumberJump { get; set; } = 4;

    protected Transform Icon => Target.OrNull() ?? transform;

    protected override void OnEnabled()
    {
        // Must be read before any motion starts, since bobbing, jumps and reset all measure from
        // it.
        _startY = Icon.LocalPosition.Y;
        PlayIdleAnimation();
        DelayJump(DelayJumpTime);
    }

    protected override void OnDisabled() => ResetAnimation();

    public virtual void PlayIdleAnimation()
    {
        var (top, bottom) = (_startY + DeltaY, _startY - DeltaY);
        // Rises once from the start height, then repeats from top to top, so that rounds join
        // without a jerk. From 0 with the default values: 4 after 0.5 seconds, then -4 and 4 again
        // at 0.5 and 1 second of each round.
        Play(Sequence.Create(
            MoveY((0, _startY), (DurationMoveY, top)),
            Repeat.Create(MoveY((0, top), (DurationMoveY, bottom), (2 * DurationMoveY, top)))));
    }

    /// <summary>Jumps after that time, and again and again.</summary>
    public void DelayJump(float delayTime)
    {
        // Stops the earlier timer, so that a second call replaces the rhythm and doesn't add
        // another.
        Service.StopDelayTime(this, _delayTimeID);
        _delayTimeID = Service.AddDelayTime(this, delayTime, PlayJumpAnimation, isOneTime: false);
    }

    public void PlayJumpAnimation()
    {
        // The curves begin at the start height and at scale 1, so the icon is put there first.
        ResetPosition();
        var height = new List<(float, float)> { (0, _startY) };
        var (width, length) = (new List<(float, float)> { (0, 1) }, new List<(float, float)> { (0, 1) });
        var time = 0f;
        // With the default values and a start of 0, the height goes to 15 at 0.2 seconds, -15 at
        // 0.4, and so on until 1.6; the last key brings it back to 0 at 1.7.
        for (var i = 0; i < NumberJump; i++)
        {
            Add(DurationJump, JumpDeltaY, _scaleUp);
            Add(DurationJump, -JumpDeltaY, _scaleDown);
        }
        Add(DurationJump / 2, 0, Vector2.One);
        Play(Sequence.Create(
            Parallel.Create(
                MoveY(height),
                Scale1D.CreateScaleX(Icon, Follow(width)),
                Scale1D.CreateScaleY(Icon, Follow(length))),
            PlayIdleAnimation));

        // Adds a key at the same time to all three curves, which keeps height and scale in step.
        // The y counts from the start height, not from the key before.
        void Add(float duration, float y, Vector2 scale)
        {
            time += duration;
            height.Add((time, _startY + y));
            width.Add((time, scale.X));
            length.Add((time, scale.Y));
        }
    }

    /// <summary>
    /// Ends the timer as well, so the jumps return only after another DelayJump.
    /// </summary>
    public virtual void ResetAnimation()
    {
        Service.StopDelayTime(this, _delayTimeID);
        ResetPosition();
    }

    protected void Play(ActionX action)
    {
        _motion.OrNull()?.Stop();
        _motion = this.PlayAction(action);
    }

    private ActionX MoveY(params IReadOnlyList<(float, float)> points) => Move1D.CreateMoveLocalY(Icon, Follow(points));

    private static FloatController Follow(IReadOnlyList<(float, float)> points)
        => FloatController.CreateAnimationCurve(Curve.Smooth([.. points]));

    private void ResetPosition()
    {
        // The motion has to stop first, or it could move the icon away again. Only Y is put back,
        // while the scale becomes one on all axes.
        _motion.OrNull()?.Stop();
        Icon.LocalPosition = Icon.LocalPosition with { Y = _startY };
        Icon.LocalScale = Vector3.One;
    }
}
