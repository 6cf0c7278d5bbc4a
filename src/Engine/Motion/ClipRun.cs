using System;

namespace Engine;

/// <summary>One playing of a clip, from its start to its end notice. Don't keep one that was replaced: its track uses it again.</summary>
public sealed class ClipRun
{
    private BoundClip _bound = null!;
    private float _delay;
    private int _rounds;
    private Action? _onEnd;
    private int _nextEvent;

    internal ClipRun() { }

    internal void Reset(BoundClip bound, int times, float delay, bool isReversed, Action? onEnd)
    {
        (_bound, _rounds, _delay, IsReversed, _onEnd) = (bound, times, delay, isReversed, onEnd);
        (Time, Elapsed, IsOver, _nextEvent) = (0, 0, false, 0);
    }

    public Clip Clip => _bound.Clip;

    public float Length => _bound.Length;

    /// <summary>Seconds into this round.</summary>
    public float Time { get; private set; }

    /// <summary>Seconds since the start, over all rounds.</summary>
    public float Elapsed { get; private set; }

    public bool IsReversed { get; private set; }

    /// <summary>Whether it goes on after this round, for ever.</summary>
    public bool Loops
    {
        get => _rounds < 0;
        set => _rounds = value ? -1 : 1;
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
        _delay -= seconds;
        return -_delay;
    }

    internal void EndRound(bool isLast)
    {
        if (_rounds > 0)
            _rounds--;
        IsOver = isLast || _rounds == 0 || Length <= 0;
        Time = IsOver ? Length : 0;
        _nextEvent = 0;
    }

    /// <summary>Returns the end callback and forgets it, so that it is called once at most.</summary>
    internal Action? TakeEnd()
    {
        var taken = _onEnd;
        _onEnd = null;
        return taken;
    }

    internal void AddEarlierEnd(Action? earlier) => _onEnd = earlier + _onEnd;

    /// <summary>The next event that is due, or null.</summary>
    internal string? TakeEvent()
    {
        var events = _bound.Events;
        if (_nextEvent == events.Length)
            return null;
        var (time, name) = events[IsReversed ? events.Length - 1 - _nextEvent : _nextEvent];
        if ((IsReversed ? Length - time : time) > Time)
            return null;
        _nextEvent++;
        return name;
    }

    internal void AddTo()
    {
        var time = Math.Min(Time, Length);
        _bound.AddPose(IsReversed ? Length - time : time);
    }
}
