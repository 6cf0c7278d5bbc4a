using System;
using Engine;

namespace Nimbril;

public sealed class PlaySpineAnimation : Component, IPlaySpineAnimation, ISetSpineAnimationAlpha
{
    private Figure? _figure;
    private Action? _onInitCompleted;
    private bool _blockOthers;

    /// <summary>An animation for each track, for <see cref="Parallel"/>.</summary>
    public string[] Parallels { get; set; } = [];

    /// <summary>Animations in their order, for <see cref="Sequense"/>.</summary>
    public string[] Sequenses { get; set; } = [];

    public bool SequenseThenParallel { get; set; }

    /// <summary>As the holder of the figure told it, or as it shall be told by <see cref="ChangeAnimation"/>.</summary>
    public string? AnimationName { get; set; }

    public bool Initialized => _figure.Exists();

    public Action? OnInitCompleted
    {
        get => _onInitCompleted;
        set
        {
            if (Initialized)
                value?.Invoke();
            else
                _onInitCompleted = value;
        }
    }

    public float Alpha => _figure.OrNull()?.Alpha ?? 1;

    public void OnSetAlpha(float alpha)
    {
        if (_figure.Exists())
            _figure.Alpha = alpha;
    }

    protected override void OnStarted()
    {
        _figure = GetComponent<ISpineSkeleton>()?.SpineSkeleton ?? GetComponentInChildren<Figure>(includeInactive: true);
        if (!Initialized)
            return;
        LoadAnimationName();
        var ready = _onInitCompleted;
        _onInitCompleted = null;
        ready?.Invoke();
    }

    public bool CanPlayAnimation => !_blockOthers && Initialized;

    public bool AnimationExist(string name) => Initialized && _figure!.Has(name);

    public void SetLoopTrack(int index, bool loop)
    {
        if (_figure.OrNull()?.GetRun(index) is { } run)
            run.Loops = loop;
    }

    public void SetAnimation(int trackIndex, string animationName, Action? onComplete, bool loop = false)
    {
        if (CanPlayAnimation)
            _figure!.Play(animationName, loop ? -1 : 1, trackIndex, onComplete);
        else
            onComplete?.Invoke();
    }

    public void SetAnimation(int trackIndex, string animationName, bool loop = false)
        => SetAnimation(trackIndex, animationName, null, loop);

    public void AddAnimation(int trackIndex, string animationName, Action? onComplete, float delay = 0, bool loop = false)
    {
        if (CanPlayAnimation)
            _figure!.Enqueue(animationName, loop ? -1 : 1, trackIndex, delay, onComplete);
        else
            onComplete?.Invoke();
    }

    public void PlayAnimation(string animationName, Action? onComplete, bool loop = false, bool blockOthers = false)
    {
        if (!CanPlayAnimation)
        {
            onComplete?.Invoke();
            return;
        }
        _blockOthers = blockOthers;
        _figure!.Play(animationName, loop ? -1 : 1, onEnd: () =>
        {
            _blockOthers = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>All at once, over and over.</summary>
    public void Parallel()
    {
        for (var i = 0; i < Parallels.Length; i++)
            SetAnimation(i, Parallels[i], loop: true);
    }

    /// <summary>One after the other.</summary>
    public void Sequense()
    {
        for (var i = 0; i < Sequenses.Length; i++)
            AddAnimation(0, Sequenses[i], SequenseThenParallel && i == Sequenses.Length - 1 ? Parallel : null);
    }

    public void ChangeAnimation() => GetComponent<IGetAnimationName>()?.AnimationName = AnimationName;

    public void LoadAnimationName() => AnimationName = GetComponent<IGetAnimationName>()?.AnimationName;

    public void ResetAnimations() => _figure.OrNull()?.Clear();
}
