using System;

namespace Engine;

/// <summary>One playing of a clip, from its start to its end notice.</summary>
public sealed class ClipRun
{
    private readonly BoundClip bound;
    private float delay;
    private int rounds;
    private Action? onEnd;
    private int nextEvent;

    internal ClipRun(BoundClip bound, int times, float delay, bool isReversed, Action? onEnd)
        => (this.bound, rounds, this.delay, IsReversed, this.onEnd) = (bound, times, delay, isReversed, onEnd);

    public Clip Clip => bound.Clip;

    public float Length => bound.Length;

    /// <summary>Seconds into this round.</summary>
    public float Time { get; private set; }

    /// <summary>Seconds since the start, over all rounds.</summary>
    public float Elapsed { get; private set; }

    public bool IsReversed { get; }

    /// <summary>Whether it goes on after this round, for ever.</summary>
    public bool Loops
    {
        get => rounds < 0;
        set => rounds = value ? -1 : 1;
    }

    /// <summary>It stays at its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Jumps there without raising the events on the way.</summary>
    public void JumpTo(float time)
    {
        Time = time;
        while (TakeEvent() is not null)
        {
        }
    }

    /// <summary>Goes on up to the end of the round; gives back the time that is left over, or less than 0 before the end.</summary>
    internal float Advance(float seconds)
    {
        Elapsed += seconds;
        Time += seconds;
        return Time - Length;
    }

    /// <summary>The pause before the start; gives back the time that is left over, or less than 0 while it lasts.</summary>
    internal float Wait(float seconds)
    {
        delay -= seconds;
        return -delay;
    }

    internal void EndRound(bool isLast)
    {
        if (rounds > 0)
            rounds--;
        IsOver = isLast || rounds == 0 || Length <= 0;
        Time = IsOver ? Length : 0;
        nextEvent = 0;
    }

    /// <summary>Takes the notice out, so that whoever calls it does so once.</summary>
    internal Action? TakeEnd()
    {
        var taken = onEnd;
        onEnd = null;
        return taken;
    }

    internal void AddEarlierEnd(Action? earlier) => onEnd = earlier + onEnd;

    /// <summary>The next event that is due, or null.</summary>
    internal string? TakeEvent()
    {
        var events = bound.Events;
        if (nextEvent == events.Length)
            return null;
        var (time, name) = events[IsReversed ? events.Length - 1 - nextEvent : nextEvent];
        if ((IsReversed ? Length - time : time) > Time)
            return null;
        nextEvent++;
        return name;
    }

    internal void AddTo()
    {
        var time = Math.Min(Time, Length);
        bound.AddPose(IsReversed ? Length - time : time);
    }
}
