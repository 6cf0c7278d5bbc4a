using System;
using Engine;

/// <summary>Tells that a clip has come to its end.</summary>
public sealed class AnimatorEventHandler : Component
{
    public event Action? AnimationFinished;

    public void OnCompleted(int index) => AnimationFinished?.Invoke();
}
