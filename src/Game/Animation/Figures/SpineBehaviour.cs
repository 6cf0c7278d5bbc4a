using System;
using Engine;

namespace Nimbril;

/// <summary>A character on the board: passes everything on to the figure at or below its object, if there is one.</summary>
public class SpineBehaviour : Component
{
    private Figure? _skeletonAnimation;

    protected Figure? SkeletonAnimation
        => _skeletonAnimation.Exists() ? _skeletonAnimation : _skeletonAnimation = GetComponentInChildren<Figure>(includeInactive: true);

    public virtual void SetFlipX(bool flipX) => SkeletonAnimation?.SetFlipX(flipX);

    public virtual void SetSortingOrder(int order) => SkeletonAnimation?.SetSortingOrder(order);

    public virtual void PlayAnimation(string name, bool loop = false) => SkeletonAnimation?.SetAnimation(name, loop);

    /// <summary>Calls back exactly once, at once when nothing can play.</summary>
    public virtual void PlayAnimation(string name, Action? completeCallback)
    {
        if (SkeletonAnimation is { } figure)
            figure.SetAnimation(name, completeCallback);
        else
            completeCallback?.Invoke();
    }

    public virtual void AddEvent(string eventName, Action callback) => SkeletonAnimation?.AddEvent(eventName, callback);

    public virtual void ResetAnimation() => SkeletonAnimation?.Reset();

    /// <summary>In seconds; 0 when there is no such animation.</summary>
    public float GetAnimationLength(string name) => SkeletonAnimation?.GetAnimationLength(name) ?? 0;

    /// <summary>The part of the character with that name.</summary>
    public Transform? FindBone(string name) => SkeletonAnimation?.transform.GetChildBFS(name, includeInactive: true);
}
