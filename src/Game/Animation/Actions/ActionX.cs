using Engine;

namespace Nimbril.Actions;

/// <summary>
/// Something that takes time: played once, then updated until it is finished. It can be stopped where it stands or, by
/// force, at its end. This one alone is finished as soon as it is played.
/// </summary>
/// <remarks>
/// A callback may stop or replay the very action that calls it, so whatever calls back marks itself finished first.
/// </remarks>
public partial class ActionX
{
    public bool Finished { get; protected set; }

    /// <summary>The object it moves, where that can be changed.</summary>
    public virtual GameObject? Target { get; set; }

    /// <summary>In seconds; negative when it runs until it is stopped, 0 also when it isn't known.</summary>
    public virtual float Duration => 0;

    public virtual void Play()
    {
        if (!Finished && OnPlay())
            Finished = true;
    }

    /// <summary>True when there is nothing left to do.</summary>
    protected virtual bool OnPlay() => true;

    /// <summary>True when it is finished.</summary>
    public virtual bool Update(float deltaTime)
    {
        if (!Finished && OnUpdate(deltaTime))
            Finished = true;
        return Finished;
    }

    protected virtual bool OnUpdate(float deltaTime) => true;

    public void Stop() => Stop(forceEnd: false);

    /// <summary>With force it jumps to its end, and calls back whatever it still would have.</summary>
    public virtual void Stop(bool forceEnd)
    {
        if (Finished)
            return;
        Finished = true;
        OnStop(forceEnd);
    }

    protected virtual void OnStop(bool forceEnd) { }

    /// <summary>Makes it playable again, from its start.</summary>
    public virtual void Reset() => Finished = false;

    public void Replay()
    {
        Reset();
        Play();
    }
}
