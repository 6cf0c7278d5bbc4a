using Engine;

/// <summary>For what a scene holds ready and shows later.</summary>
public sealed class HideOnAwake : Component
{
    protected override void OnCreated() => gameObject.SetActive(false);
}
