using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Runs of clips, one after the other.</summary>
internal sealed class ClipTrack(ClipPlayer player)
{
    private readonly List<ClipRun> _queue = [];

    public ClipRun? Current { get; private set; }

    /// <summary>Cuts off what plays and waits here. Who wanted to hear of its end hears of the new run's end instead.</summary>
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
        Current = null;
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
        Current = run;
        player.BeginFade(run.Clip.Fade);
    }

    /// <summary>Any event or end notice may play something else here; that begins with the next update.</summary>
    public void Update(float seconds)
    {
        while (true)
        {
            var run = Current;
            if (run is null or { IsOver: true })
            {
                var next = _queue.Count > 0 ? _queue[0] : player.CreateFollower(run);
                if (next is null || (seconds = next.Wait(seconds)) < 0)
                    return;
                _queue.Remove(next);
                Begin(next);
                run = next;
            }
            seconds = run.Advance(seconds);
            while (run.TakeEvent() is { } name)
            {
                player.Raise(name);
                if (Current != run)
                    return;
            }
            if (seconds < 0)
                return;
            run.EndRound(isLast: _queue.Count > 0 && run.Loops);
            if (run.IsOver || run.Loops)
                run.TakeEnd()?.Invoke();
            // Clips without length that follow each other take a frame each.
            if (Current != run || run.Length <= 0)
                return;
        }
    }
}
