using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// Plays clips on the parts of its object. Every end notice comes exactly once: at the end of the clip (of the first
/// round when it loops), at once when there is no such clip or the object is hidden, and when the object goes.
/// </summary>
public abstract class ClipPlayer : Component
{
    private readonly Dictionary<Clip, BoundClip> _bound = [];
    private readonly List<ClipPart> _parts = [];
    private readonly List<ClipTrack> _tracks = [];
    private float _fadeTime;
    private float _fadeLength;

    /// <summary>A named moment of a clip has come.</summary>
    public event Action<string>? EventRaised;

    public List<Clip> Clips { get; } = [];

    public float Speed { get; set; } = 1;

    /// <summary>Runs in real time, also while the game's time stands still.</summary>
    public bool IsUnscaled { get; set; }

    public bool Has(string name) => Find(name) is not null;

    /// <summary>In seconds; 0 when there is no such clip.</summary>
    public float GetLength(string name) => Find(Animator.GetId(name), isAny: true)?.Length ?? 0;

    protected Clip? Find(string name) => Find(Animator.GetId(name));

    /// <param name="isAny">Also one that doesn't count at the moment.</param>
    private protected Clip? Find(int id, bool isAny = false)
    {
        foreach (var clip in Clips)
        {
            if (clip.Id == id && (isAny || Counts(clip)))
                return clip;
        }
        return null;
    }

    private protected virtual bool Counts(Clip clip) => true;

    /// <summary>Does now what the first start of these clips would allocate for, on the first track.</summary>
    public void Prepare(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            if (Find(name) is { } clip)
                Bind(clip);
        }
        GetTrack(0).Prepare();
    }

    /// <summary>The run that plays on a track, or has ended there.</summary>
    public ClipRun? GetRun(int track = 0) => track < _tracks.Count ? _tracks[track].Current : null;

    /// <summary>Goes on by that much at once.</summary>
    public void Update(float seconds)
    {
        _fadeTime += seconds;
        for (var i = 0; i < _tracks.Count; i++)
            _tracks[i].Update(seconds * Speed);
        Show();
    }

    protected internal override void OnAnimation() => Update(IsUnscaled ? Clock.UnscaledDeltaTime : Clock.DeltaTime);

    protected internal override void OnDisabled()
    {
        if (this.Exists() && gameObject.ActiveInHierarchy)
            return;
        // Not in the middle of the change that hides or destroys the object.
        foreach (var track in _tracks)
        {
            if (track.TakeEnds() is { } ends)
                Game.Current.Post(ends);
        }
    }

    /// <param name="times">How many rounds; negative for ever.</param>
    private protected ClipRun? Play(Clip? clip, int track, int times, Action? onEnd, bool isReversed = false)
    {
        if (clip is null)
        {
            onEnd?.Invoke();
            return null;
        }
        var run = GetTrack(track).CreateRun(Bind(clip), times, 0, isReversed, onEnd);
        GetTrack(track).Play(run);
        if (gameObject.ActiveInHierarchy)
        {
            Show();
            return run;
        }
        ShowAtOnce();
        run.TakeEnd()?.Invoke();
        return run;
    }

    private protected ClipRun? Enqueue(Clip? clip, int track, int times, float delay, Action? onEnd)
    {
        if (clip is null)
        {
            onEnd?.Invoke();
            return null;
        }
        var run = GetTrack(track).CreateRun(Bind(clip), times, delay, false, onEnd);
        GetTrack(track).Enqueue(run);
        if (!gameObject.ActiveInHierarchy)
            run.TakeEnd()?.Invoke();
        return run;
    }

    /// <summary>Stops everything; the parts stand as they do by themselves.</summary>
    public void Clear()
    {
        Action? ends = null;
        foreach (var track in _tracks)
            ends += track.Clear();
        ShowAtOnce();
        ends?.Invoke();
    }

    private ClipTrack GetTrack(int index)
    {
        while (_tracks.Count <= index)
            _tracks.Add(new ClipTrack(this));
        return _tracks[index];
    }

    internal BoundClip? BindFollower(ClipRun? run) => run?.Clip.Then is { } name && Find(name) is { } clip ? Bind(clip) : null;

    internal void Raise(string eventName) => EventRaised?.Invoke(eventName);

    internal void BeginFade(float length)
    {
        (_fadeTime, _fadeLength) = (0, length);
        for (var i = 0; i < _parts.Count; i++)
            _parts[i].KeepOld();
    }

    private protected void ShowAtOnce()
    {
        _fadeLength = 0;
        Show();
    }

    /// <summary>Later tracks have the last word on what several of them move.</summary>
    private protected void Show()
    {
        foreach (var part in _parts)
            part.Next = Pose.Rest;
        foreach (var track in _tracks)
            track.Current?.AddTo();
        var fade = _fadeTime < _fadeLength ? _fadeTime / _fadeLength : 1;
        // Showing and hiding parts can make somebody play another clip, with parts of its own.
        for (var i = 0; i < _parts.Count; i++)
        {
            Finish(ref _parts[i].Next);
            _parts[i].Show(fade);
        }
    }

    private protected virtual void Finish(ref Pose pose) { }

    private BoundClip Bind(Clip clip)
    {
        if (_bound.TryGetValue(clip, out var known))
            return known;
        var found = new ClipPart?[clip.Lines.Count];
        for (var i = 0; i < found.Length; i++)
        {
            var name = clip.Lines[i].Part;
            if (Find(gameObject, name) is { } item)
                found[i] = GetPart(item);
            else
                Log.Warning($"{this}: the clip \"{clip.Name}\" moves \"{name}\", which isn't there.");
        }
        return _bound[clip] = new BoundClip(clip, found);
    }

    private GameObject? Find(GameObject item, string name)
    {
        if (name == (item == gameObject ? "" : item.Name))
            return item;
        for (var i = 0; i < item.transform.ChildCount; i++)
        {
            if (Find(item.transform.GetChild(i).gameObject, name) is { } found)
                return found;
        }
        return null;
    }

    private protected ClipPart GetPart(GameObject item)
    {
        var part = _parts.Find(part => part.Object == item);
        if (part is null)
            _parts.Add(part = new ClipPart(item));
        return part;
    }
}
