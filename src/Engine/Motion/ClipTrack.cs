using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Runs of clips, one after the other.</summary>
internal sealed class ClipTrack(ClipPlayer player)
{
    private readonly List<ClipRun> _queue = [];

    /// <summary>Replaced runs, so that things which fidget while the player thinks make no garbage.</summary>
    private readonly Stack<ClipRun> _spares = [];

    /// <summary>Tells whether a callback has replaced the run, which may be the same object again by then.</summary>
    private int _changes;

    public ClipRun? Current { get; private set; }

    /// <summary>One run plays while the next is made ready.</summary>
    public void Prepare()
    {
        while (_spares.Count < (Current is null ? 2 : 1))
            _spares.Push(new ClipRun());
    }

    public ClipRun CreateRun(BoundClip bound, int times, float delay, bool isReversed, Action? onEnd)
    {
        var run = _spares.TryPop(out var spare) ? spare : new ClipRun();
        run.Reset(bound, times, delay, isReversed, onEnd);
        return run;
    }

    /// <summary>Replaces the current run and the queue. Their end callbacks are called when the new run ends.</summary>
    public void Play(ClipRun run)
    {
        run.AddEarlierEnd(TakeEnds());
        _queue.Clear();
        Begin(run);
    }

    /// <summary>After what is queued already. A run that loops gives way at the end of its round.</summary>
    public void Enqueue(ClipRun run) => _queue.Add(run);

    public Action? Clear()
    {
        var ends = TakeEnds();
        _queue.Clear();
        SetCurrent(null);
        return ends;
    }

    public Action? TakeEnds()
    {
        var ends = Current?.TakeEnd();
        foreach (var run in _queue)
            ends += run.TakeEnd();
        return ends;
    }

    private void Begin(ClipRun run)
    {
        SetCurrent(run);
        player.BeginFade(run.Clip.Fade);
    }

    private void SetCurrent(ClipRun? run)
    {
        if (Current is not null)
            _spares.Push(Current);
        Current = run;
        _changes++;
    }

    private ClipRun? CreateFollower(ClipRun? run)
        => player.BindFollower(run) is { } bound ? CreateRun(bound, bound.Clip.Loops ? -1 : 1, 0, false, null) : null;

    /// <summary>Any event or end notice may play something else here; that begins with the next update.</summary>
    public void Update(float seconds)
    {
        while (true)
        {
            var run = Current;
            if (run is null or { IsOver: true })
            {
                var next = _queue.Count > 0 ? _queue[0] : CreateFollower(run);
                if (next is null || (seconds = next.Wait(seconds)) < 0)
                    return;
                _queue.Remove(next);
                Begin(next);
                run = next;
            }
            var changes = _changes;
            seconds = run.Advance(seconds);
            while (run.TakeEvent() is { } name)
            {
                player.Raise(name);
                if (_changes != changes)
                    return;
            }
            if (seconds < 0)
                return;
            run.EndRound(isLast: _queue.Count > 0 && run.Loops);
            if (run.IsOver || run.Loops)
                run.TakeEnd()?.Invoke();
            // Clips without length that follow each other take a frame each.
            if (_changes != changes || run.Length <= 0)
                return;
        }
    }
}
