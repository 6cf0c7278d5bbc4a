using System.Collections.Generic;
using Engine;

namespace Nimbril;

public interface ISpineAnimationState
{
    /// <summary>What plays the animations.</summary>
    ClipPlayer? SpineAnimationState { get; }
}

public interface ISpineSkeleton
{
    Figure? SpineSkeleton { get; }
}

public interface IGetSkeletonData
{
    /// <summary>The animations that there are.</summary>
    IReadOnlyList<Clip>? SkeletonData { get; }
}

public interface IGetAnimationName
{
    /// <summary>What plays on the first track. Setting it starts that animation, over and over; null stops all.</summary>
    string? AnimationName { get; set; }
}

/// <summary>Hands the figure of an object to the components beside it. Without a figure it has nothing to give.</summary>
public abstract class FigureHolder : Component, ISpineAnimationState, ISpineSkeleton, IGetSkeletonData, IGetAnimationName
{
    private Figure? _skeletonAnimation;

    /// <summary>The object with the figure; this one without it.</summary>
    public GameObject? AnimationObject { get; set; }

    public Figure? SpineSkeleton => _skeletonAnimation = _skeletonAnimation.OrNull()
        ?? (AnimationObject.OrNull() ?? gameObject).GetComponentInChildren<Figure>(includeInactive: true);

    public ClipPlayer? SpineAnimationState => SpineSkeleton;

    public IReadOnlyList<Clip>? SkeletonData => SpineSkeleton?.Clips;

    public string? AnimationName
    {
        get => SpineSkeleton?.GetRun()?.Clip.Name;
        set
        {
            if (string.IsNullOrEmpty(value))
                SpineSkeleton?.Clear();
            else if (value != AnimationName)
                SpineSkeleton?.SetAnimation(value, loop: true);
        }
    }
}

/// <summary>A figure in the interface.</summary>
public sealed class SpineAnimationUI : FigureHolder;
