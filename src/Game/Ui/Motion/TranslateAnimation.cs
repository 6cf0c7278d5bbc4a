/*
 * Slides a list of parts in or out together: each TranslateData makes an action, and one Parallel
 * runs them. Opening starts at once; closing first waits for Delay, unless ForceClose was called
 * before it. Both ways end in Play, which drops a waiting close and destroys the running motion,
 * so the latest wish wins.
 */
using System.Collections.Generic;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>Shows and hides by sliding parts in and out, all at the same time.</summary>
public sealed class TranslateAnimation : Component, IPlayAnimation
{
    private readonly DelayCallAdapter _delayCall = new();
    private ActionBehaviour? _sequence;
    /// <summary>
    /// Set by the first open or close and not cleared again; it keeps OnStarted from hiding parts
    /// that an earlier OnOpen has shown.
    /// </summary>
    private bool _translating;
    private bool _forceClose;
    private float _timeScale = 1;

    /// <summary>Seconds between the wish to close and the motion.</summary>
    public float Delay { get; set; }

    public List<TranslateData> Translaters { get; } = [];

    public float TimeScale
    {
        get => _timeScale;
        set
        {
            _timeScale = value;
            if (_sequence.Exists())
                _sequence.Speed = value;
        }
    }

    protected override void OnStarted()
    {
        if (_translating)
            return;
        foreach (var part in Translaters)
            part.target.gameObject.SetActive(false);
    }

    protected override void OnRemoved() => _delayCall.Stop();

    public void Show() => OnOpen(null);

    public void Hide() => OnClose(null);

    /// <summary>
    /// ToEnd runs here for each part, so all are active before Play replaces the old motion.
    /// </summary>
    public void OnOpen(Callback? onComplete) => Play(Translaters.ConvertAll(static part => part.ToEnd()), onComplete);

    public void OnClose(Callback? onComplete)
    {
        _translating = true;
        _delayCall.Stop();
        if (_forceClose)
        {
            _forceClose = false;
            MoveToStart(onComplete);
            return;
        }
        // The actions are made only when the wait is over, so they start from where the parts
        // stand then.
        _delayCall.DelayCall(Delay, () => MoveToStart(onComplete));
    }

    /// <summary>The next closing begins at once; everything moves at that speed from now on.</summary>
    public void ForceClose(float timeScale = 1)
    {
        TimeScale = timeScale;
        // Used up by the next OnClose; an OnOpen in between leaves it set.
        _forceClose = true;
    }

    private void MoveToStart(Callback? onComplete) => Play(Translaters.ConvertAll(static part => part.ToStart()), onComplete);

    private void Play(List<ActionX> parts, Callback? onComplete)
    {
        _translating = true;
        _delayCall.Stop();
        _sequence.OrNull()?.Destroy();
        _sequence = this.PlayAction(Sequence.Create(Parallel.Create(parts.ToArray()), onComplete));
        _sequence.Speed = _timeScale;
    }

    public enum Direction
    {
        Both,
        X,
        Y,
    }
}
