using System;
using Engine;

namespace MatchThree;

/// <summary>Plays the clips of an object, whatever moves it.</summary>
public interface IAnimationController
{
    /// <summary>It is a figure, which can loop any clip and queue several.</summary>
    bool Spine { get; }

    /// <param name="callback">At the end; at once when the clip can't be played.</param>
    void PlayAnimation(string name, Action? callback = null);

    /// <summary>One after the other; the last may loop. What can't queue clips plays only the last.</summary>
    void PlayAnimations(bool loop, params ReadOnlySpan<string> names);

    /// <summary>Shows the end of the clip at once.</summary>
    void ForcePlayAnimation(string name);

    bool AnimationFinished();

    /// <summary>The names of the events in the clips.</summary>
    void AddListener(Action<string> onEvent);
}

public abstract class BaseAnimationController : IAnimationController
{
    public virtual bool Spine => false;

    public abstract void PlayAnimation(string name, Action? callback = null);

    public virtual void PlayAnimations(bool loop, params ReadOnlySpan<string> names) => PlayAnimation(names[^1]);

    public abstract void ForcePlayAnimation(string name);

    public virtual bool AnimationFinished() => true;

    public abstract void AddListener(Action<string> onEvent);
}

public static class AnimationController
{
    public static IAnimationController Create(GameObject? item) => item?.GetComponentInChildren<ClipPlayer>(includeInactive: true) switch
    {
        Animator animator => new AnimatorAnimationController(animator),
        Figure figure => new SpineAnimationController(figure),
        _ => item?.GetComponentInChildren<IAnimationController>() ?? new DefaultAnimationController(),
    };

    private sealed class AnimatorAnimationController(Animator animator) : BaseAnimationController
    {
        public override void PlayAnimation(string name, Action? callback = null) => animator.Play(name, callback);

        public override void ForcePlayAnimation(string name) => animator.Play(name, normalizedTime: 1);

        public override bool AnimationFinished() => animator.NormalizedTime >= 1;

        public override void AddListener(Action<string> onEvent) => animator.EventRaised += onEvent;
    }

    private sealed class SpineAnimationController(Figure figure) : BaseAnimationController
    {
        public override bool Spine => true;

        public override void PlayAnimation(string name, Action? callback = null) => figure.Play(name, onEnd: callback);

        public override void PlayAnimations(bool loop, params ReadOnlySpan<string> names)
        {
            for (var i = 0; i < names.Length; i++)
            {
                var times = loop && i == names.Length - 1 ? -1 : 1;
                _ = i == 0 ? figure.Play(names[i], times) : figure.Enqueue(names[i], times);
            }
        }

        public override void ForcePlayAnimation(string name)
        {
            if (figure.Play(name) is not null)
                figure.Update(figure.GetLength(name));
        }

        public override void AddListener(Action<string> onEvent) => figure.EventRaised += onEvent;
    }

    private sealed class DefaultAnimationController : BaseAnimationController
    {
        public override void PlayAnimation(string name, Action? callback = null) => callback?.Invoke();

        public override void ForcePlayAnimation(string name) { }

        public override void AddListener(Action<string> onEvent) { }
    }
}
