using System;
using Engine;
using Nimbril;

/// <summary>Stands beside an animator and passes on the events of its clips that are named like a type.</summary>
public sealed class AnimationEventHandler : Component
{
    public Callback<AnimationEventType>? Callback { get; set; }

    public void OnTrigger(AnimationEventType type) => Callback?.Invoke(type);

    protected override void OnCreated()
    {
        if (GetComponent<Animator>() is { } animator)
            animator.EventRaised += OnEvent;
    }

    private void OnEvent(string name)
    {
        if (Enum.TryParse<AnimationEventType>(name, out var type))
            OnTrigger(type);
    }
}
