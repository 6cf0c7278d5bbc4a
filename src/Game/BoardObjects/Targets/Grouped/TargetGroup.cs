namespace Nimbril;

/// <summary>A goal object that is put together from parts in the cells around it, and can only be collected when it is whole.</summary>
public abstract class TargetGroup : Entity
{
    /// <summary>From the hit that collects it until it flies.</summary>
    public virtual float CollectTime => 0.33f;

    /// <summary>How long it takes to fit a part that has arrived.</summary>
    public virtual float GetChangeDuration(TargetPart part) => 0.2f;

    public virtual void OnPartCollected(TargetPart part) { }

    public virtual float InfoOnDamaged() => CollectTime;

    public virtual void InfoResetLevel() { }
}
