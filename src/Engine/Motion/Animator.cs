using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// Named states, each with its clip, of which one plays. A trigger starts the state of its name. It begins with the first
/// clip, and again when its object has been hidden; a state or trigger set on a hidden object counts when that shows.
/// </summary>
public sealed class Animator : ClipPlayer
{
    private readonly Dictionary<int, int> _integers = [];

    public string? StateName => GetRun()?.Clip.Name;

    /// <summary>How far the state is, from 0 to 1.</summary>
    public float NormalizedTime => GetRun() is { Length: > 0 } run ? Math.Min(run.Time / run.Length, 1) : 1;

    /// <summary>In seconds.</summary>
    public float StateLength => GetRun()?.Length ?? 0;

    /// <summary>The number that stands for the name of a trigger, state or integer; the same on every machine.</summary>
    public static int GetId(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Starts a state from its beginning, or shows it at once from a part of its length on.</summary>
    public void Play(string name, float normalizedTime = 0) => Play(Find(name), normalizedTime, null);

    public void Play(string name, Action? onEnd) => Play(Find(name), 0, onEnd);

    public void SetTrigger(string name) => SetTrigger(GetId(name));

    /// <summary>Nothing happens for a trigger without state, or when the state goes on in a loop anyway.</summary>
    public void SetTrigger(int id)
    {
        var clip = Find(id);
        if (clip is not null && !(clip.Loops && GetRun()?.Clip == clip))
            Play(clip, 0, null);
    }

    /// <summary>Decides from the next start of a state on which of the clips of one name counts.</summary>
    public void SetInteger(int id, int value) => _integers[id] = value;

    public int GetInteger(int id) => _integers.GetValueOrDefault(id);

    protected internal override void OnEnabled() => Begin();

    protected internal override void OnAnimation()
    {
        Begin();
        base.OnAnimation();
    }

    private void Begin()
    {
        if (GetRun() is null && Clips.Count > 0)
            Play(Clips[0], 0, null);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (this.Exists() && !gameObject.ActiveInHierarchy && Clips.Count > 0)
            Play(Clips[0], 0, null);
    }

    private void Play(Clip? clip, float normalizedTime, Action? onEnd)
    {
        var run = Play(clip, 0, clip is { Loops: true } ? -1 : 1, onEnd);
        if (run is null || normalizedTime == 0)
            return;
        run.JumpTo(normalizedTime * run.Length);
        ShowAtOnce();
    }

    private protected override bool Counts(Clip clip) => clip.When is not { } when || GetInteger(GetId(when.Name)) == when.Value;
}
