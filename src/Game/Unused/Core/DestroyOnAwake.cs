using Engine;

/// <summary>For what only helps to build a scene.</summary>
public sealed class DestroyOnAwake : Component
{
    protected override void OnStarted() => gameObject.Destroy();
}
