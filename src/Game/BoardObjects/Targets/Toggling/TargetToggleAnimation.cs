using Engine;

namespace Nimbril;

/// <summary>A goal object that is switched on before it can be collected.</summary>
public abstract class TargetToggleAnimation : TargetAnimation
{
    public AudioClip? OnSound { get; set; }

    /// <summary>Silent without one.</summary>
    public AudioClip? OffSound { get; set; }

    public float OnTime { get; set; }

    public float OffTime { get; set; }

    public virtual float OnOn()
    {
        SoundManager.PlaySound(OnSound ?? SoundFactory.TargetDamaged);
        SetOn();
        return OnTime;
    }

    public virtual float OnOff()
    {
        SoundManager.PlaySound(OffSound);
        SetOff(isReset: false);
        return OffTime;
    }

    protected abstract void SetOn();

    /// <param name="isReset">At once, as it was at the beginning.</param>
    protected abstract void SetOff(bool isReset);

    public void Reset() => SetOff(isReset: true);
}
