using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>How a goal object shines and how it is collected.</summary>
public class TargetAnimation : Component
{
    public AudioClip? CollectSound { get; set; }

    /// <summary>How long it is on its way out before it flies.</summary>
    public float CollectTime { get; set; }

    /// <summary>The middle of its cell when it is the entity itself.</summary>
    public Vector3 Position => GetComponent<Entity>()?.CellPosition ?? transform.Position;

    public virtual float PlayHighlight() => Entity.PlayHighlight(gameObject);

    /// <summary>The answer is when it may fly.</summary>
    public virtual float OnCollect(float delay)
    {
        this.DelayCallFunc(delay, PlayCollect);
        this.DelayCallFunc(delay + CollectTime, () => SoundManager.PlaySound(CollectSound ?? SoundFactory.CollectTarget));
        return delay + CollectTime;
    }

    public virtual void PlayCollect() { }
}
