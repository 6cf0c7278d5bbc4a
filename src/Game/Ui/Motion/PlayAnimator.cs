using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Lets a popup appear and disappear by two states of its animator, in real time also while the game stands still.</summary>
public sealed class PlayAnimator : Component, IPlayAnimation
{
    private Animator? _animator;
    private Callback? _onOpenComplete;
    private Callback? _onCloseComplete;

    public string AnimationOpenName { get; set; } = PopupClips.Show;

    public string AnimationCloseName { get; set; } = PopupClips.Hide;

    private Animator? Animator => _animator ??= GetComponent<Animator>();

    protected override void OnCreated() => Animator?.IsUnscaled = true;

    // Cut off by the other, a state still reports its end, later than anybody wants to hear of it.

    public void OnOpen(Callback? onComplete)
    {
        (_onOpenComplete, _onCloseComplete) = (onComplete, null);
        Play(AnimationOpenName, OpenComplete);
    }

    public void OnClose(Callback? onComplete)
    {
        (_onOpenComplete, _onCloseComplete) = (null, onComplete);
        Play(AnimationCloseName, CloseComplete);
    }

    private void Play(string name, System.Action onEnd)
    {
        if (Animator is not null)
            Animator.Play(name, onEnd);
        else
            onEnd();
    }

    public void OpenComplete()
    {
        var onComplete = _onOpenComplete;
        _onOpenComplete = null;
        onComplete?.Invoke();
    }

    public void CloseComplete()
    {
        var onComplete = _onCloseComplete;
        _onCloseComplete = null;
        onComplete?.Invoke();
    }
}
