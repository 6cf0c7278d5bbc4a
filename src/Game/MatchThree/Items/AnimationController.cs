using System;
using Engine;

namespace MatchThree;

/// <summary>Plays the clips of an object, whatever moves it.</summary>
public interface IAnimationController
{
    /// <param name="callback">At the end; at once when the clip can't be played.</param>
    void PlayAnimation(string name, Action? callback = null);

    /// <summary>The names of the events in the clips.</summary>
    void AddListener(Action<string> onEvent);
}

public static class AnimationController
{
    public static IAnimationController Create(GameObject? item) => item?.GetComponentInChildren<ClipPlayer>(includeInactive: true) switch
    {
        Animator animator => new AnimatorAnimationController(animator),
        Figure figure => new SpineAnimationController(figure),
        _ => item?.GetComponentInChildren<IAnimationController>() ?? new DefaultAnimationController(),
    };

    private sealed class AnimatorAnimationController(Animator animator) : IAnimationController
    {
        public void PlayAnimation(string name, Action? callback) => animator.Play(name, callback);

        public void AddListener(Action<string> onEvent) => animator.EventRaised += onEvent;
    }

    private sealed class SpineAnimationController(Figure figure) : IAnimationController
    {
        public void PlayAnimation(string name, Action? callback)
            => figure.Play(name, figure.Clips.Exists(clip => clip.Name == name && clip.Loops) ? -1 : 1, onEnd: callback);

        public void AddListener(Action<string> onEvent) => figure.EventRaised += onEvent;
    }

    private sealed class DefaultAnimationController : IAnimationController
    {
        public void PlayAnimation(string name, Action? callback) => callback?.Invoke();

        public void AddListener(Action<string> onEvent) { }
    }
}
