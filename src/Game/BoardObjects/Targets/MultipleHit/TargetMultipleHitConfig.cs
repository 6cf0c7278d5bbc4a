using Engine;

namespace Nimbril;

/// <summary>All that makes a kind of goal object that goes after several hits; its times are in seconds.</summary>
public abstract class TargetMultipleHitConfig
{
    public abstract GameObject Template { get; }

    public virtual int TotalLevel => 1;

    public virtual EntityColor Color => EntityColor.None;

    public virtual int Score => 200;

    /// <summary>0 for the pulse that all goal objects share.</summary>
    public virtual float HighlightTime => 0;

    /// <summary>From a hit until it changes.</summary>
    public virtual float ChangeDelayTime => 0;

    public virtual float ChangeTime => 0;

    public virtual AudioClip? ChangeSound => SoundFactory.TargetDamaged;

    public virtual float CollectTime => 0;

    public virtual AudioClip? CollectSound => SoundFactory.CollectTarget;
}
