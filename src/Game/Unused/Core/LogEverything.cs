using Engine;

/// <summary>Helps to find out who switches an object on and off.</summary>
public sealed class LogEverything : Component
{
    protected override void OnEnabled() => Log.Error($"{Name} OnEnable");

    protected override void OnDisabled() => Log.Error($"{Name} OnDisable");
}
