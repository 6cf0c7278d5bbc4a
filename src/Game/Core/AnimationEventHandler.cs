using Engine;
using Nimbril;

/// <summary>Stands on an animated object and passes on the events of its clips.</summary>
public sealed class AnimationEventHandler : Component
{
    public Callback<AnimationEventType>? Callback { get; set; }

    public void OnTrigger(AnimationEventType type) => Callback?.Invoke(type);
}
